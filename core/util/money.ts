type Amount = number | string | null | undefined;

/** "1.250.000"; nothing for a missing value. */
export function thousandSeparator(value: Amount, separator = '.'): string | undefined {
  if (value === null || value === undefined) return undefined;
  return String(value).replace(/\d+/g, (digits) => digits.replace(/\B(?=(\d{3})+$)/g, separator));
}

/** The nearest whole amount, as in "1.250.000". */
export function currencyFormatter(amount: Amount): string {
  const rounded = Math.round(Number(amount));
  return thousandSeparator(Number.isFinite(rounded) ? rounded || 0 : 0) ?? '';
}
