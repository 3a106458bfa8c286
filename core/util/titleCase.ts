import { upperFirst } from './upperFirst';

/** "KOTA ADM. JAKARTA-SELATAN" reads "Kota Adm Jakarta Selatan". */
export const titleCase = (text: string): string =>
  (text.toLowerCase().replace(/['’]/g, '').match(/[\p{L}\p{M}\p{N}]+/gu) ?? []).map(upperFirst).join(' ');
