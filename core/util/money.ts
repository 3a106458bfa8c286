type Amount = number | string | null | undefined;

/** Returns an amount such as "1.250.000", or undefined for null and undefined. */
export function thousandSeparator(value: Amount, separator = '.'): string | undefined {
  if (value === null || value === undefined) return undefined;
  return String(value).replace(/\d+/g, (digits) => digits.replace(/\B(?=(\d{3})+$)/g, separator));
}

/**
 * Rounds to a whole amount and returns it in the format "1.250.000". Returns "0" if the value is missing or not a number.
 */
export function currencyFormatter(amount: Amount): string {
  const rounded = Math.round(Number(amount));
  return thousandSeparator(Number.isFinite(rounded) ? rounded || 0 : 0) ?? '';
}
