import { readFields, readText } from '@/core/util/read';

/** What the top of a feature's home screen says of it. */
export interface FeatureAbout {
  title: string;
  subtitle: string;
}

export function readFeatureAbout(value: unknown): FeatureAbout {
  const { title, subtitle } = readFields(value);
  return { title: readText(title), subtitle: readText(subtitle) };
}
