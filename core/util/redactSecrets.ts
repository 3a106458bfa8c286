import { isFields } from './read';

const HIDDEN = '[hidden]';
const SECRET_NAME =
  /passw|passcode|token|secret|authori[sz]ation|^auth$|credential|(^|[_-])key$|(api|chat|access|private)key$|(^|[_-])(code|otp|pin)$/i;
/** Finds secrets in plain text or in a URL, for example `password=…` or `token: …`. */
const SECRET_IN_TEXT =
  /(?<![\w-])([\w-]*(?:password|token|secret|api_?key|chat_key|_code|authorization)["']?\s*[=:]\s*["']?(?:basic |bearer )?)[^\s&"',;}]+/gi;
const BASE64 = /data:[\w/+.-]*;base64,[A-Za-z0-9+/=]*|[A-Za-z0-9+/]{200,}={0,2}/g;

const cleanText = (text: string): string => text.replace(BASE64, HIDDEN).replace(SECRET_IN_TEXT, `$1${HIDDEN}`);

/** Returns true for a response's status code, such as `code: 200`. Any other `code` is a secret, e.g. a recovery code. */
const isStatusCode = (name: string, value: unknown): boolean => name === 'code' && /^\d{1,3}$/.test(String(value));

function clean(value: unknown, parents: readonly unknown[]): unknown {
  if (typeof value === 'string') {
    if (/^\s*[[{]/.test(value)) {
      try {
        return JSON.stringify(clean(JSON.parse(value), parents));
      } catch {
        // The text isn't valid JSON. So clean it as plain text.
      }
    }
    return cleanText(value);
  }
  if (typeof value !== 'object' || value === null) return value;
  if (parents.includes(value)) return '[again]';
  const path = [...parents, value];
  if (Array.isArray(value)) return value.map((item) => clean(item, path));
  if (!isFields(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [
      name,
      SECRET_NAME.test(name) && !isStatusCode(name, field) && field !== null && field !== '' ? HIDDEN : clean(field, path),
    ]),
  );
}

/**
 * Returns a copy for error reports and analytics without passwords, keys, codes, tokens and Base64 data. Secrets are
 * recognised by their field's name, or by a pattern inside text.
 */
export function redactSecrets(value: string): string;
export function redactSecrets(value: object): Record<string, unknown>;
export function redactSecrets(value: unknown): unknown;
export function redactSecrets(value: unknown): unknown {
  return clean(value, []);
}
