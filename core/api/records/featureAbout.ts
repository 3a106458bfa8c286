import { readText, recordOf } from '@/core/util/read';

/** What the top of a feature's home screen says of it. */
export interface FeatureAbout {
  title: string;
  subtitle: string;
}

export const readFeatureAbout = recordOf<FeatureAbout>({ title: readText, subtitle: readText });
