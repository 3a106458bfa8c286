import { readFields } from '@/core/util/read';

/** A server setting; `value` is JSON text, or already JSON. */
export interface Setting {
  value: unknown;
}

export const readSetting = (result: unknown): Setting => ({ value: readFields(result).value });
