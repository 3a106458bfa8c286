import { readFields, readText } from '@/core/util/read';

/** What the member pays for. */
export interface PremiumUserInfo {
  account_type: string;
  /** "free", "basic", "pro" or "maestro" */
  package_type: string;
  readonly [more: string]: unknown;
}

export function readPremiumUserInfo(value: unknown): PremiumUserInfo {
  const fields = readFields(value);
  return {
    ...fields,
    account_type: readText(fields.account_type).toLowerCase(),
    package_type: readText(fields.package_type).toLowerCase() || 'free',
  };
}
