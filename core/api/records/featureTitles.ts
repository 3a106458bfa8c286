import { readText, recordOf } from '@/core/util/read';

/** The title and subtitle at the top of a feature's home screen. Both can be empty. */
export interface FeatureTitles {
  title: string;
  subtitle: string;
}

export const readFeatureTitles = recordOf<FeatureTitles>({ title: readText, subtitle: readText });
