import { readText, recordOf } from '@/core/util/read';

/** The title and subtitle at the top of a feature's home screen. */
export interface FeatureAbout {
  title: string;
  subtitle: string;
}

export const readFeatureAbout = recordOf<FeatureAbout>({ title: readText, subtitle: readText });
