import { readFields, readJson } from '@/core/util/read';

/** A setting that the service provides. The functions in `settingValues.ts` read the values of the different settings. */
export interface Setting {
  /** The parsed JSON. If the value isn't valid JSON, it is the original text. */
  value: unknown;
}

export function readSetting(result: unknown): Setting {
  const { value } = readFields(result);
  return { value: readJson(value) ?? value };
}
