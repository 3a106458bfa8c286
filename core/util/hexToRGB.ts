/** Adds an opacity to a colour in the format "#abc" or "#aabbcc". Returns colours in any other format unchanged. */
export function hexToRGB(color: string, alpha: number): string {
  const digits = /^#(?:[\da-f]{3}|[\da-f]{6})$/i.test(color) ? color.slice(1) : undefined;
  if (!digits) return color;
  const pairs = digits.length === 3 ? [...digits].map((digit) => digit + digit) : (digits.match(/../g) ?? []);
  return `rgba(${[...pairs.map((pair) => parseInt(pair, 16)), alpha].join(',')})`;
}
