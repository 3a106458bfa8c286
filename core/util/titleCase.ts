import { upperFirst } from './upperFirst';

/** Returns "Kota Adm Jakarta Selatan" for "KOTA ADM. JAKARTA-SELATAN". */
export const titleCase = (text: string): string =>
  (
    text
      .toLowerCase()
      .replace(/['’]/g, '')
      .match(/[\p{L}\p{M}\p{N}]+/gu) ?? []
  )
    .map(upperFirst)
    .join(' ');
