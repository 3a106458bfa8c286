import { readFields, readJson } from '@/core/util/read';

/** A server setting; the readers of `settingValues` know what the single ones hold. */
export interface Setting {
  /** A list or record, or the text itself where it is no JSON. */
  value: unknown;
}

export function readSetting(result: unknown): Setting {
  const { value } = readFields(result);
  return { value: readJson(value) ?? value };
}
