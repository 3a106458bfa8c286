import { at, spark } from './shapes';

export type Backdrop = 'sun' | 'rays' | 'waves' | 'arches' | 'blobs' | 'bars' | 'rings' | 'halftone' | 'hills' | 'split';

/** Draws a coloured background (`ground`) with one large pattern (`figure`). */
export const backdrop = (
  kind: Backdrop,
  width: number,
  height: number,
  ground: string,
  figure: string,
  accent = '#fff',
): string => {
  const cx = width / 2;
  const size = Math.max(width, height);
  const unit = Math.min(width, height);
  const figures: Record<Backdrop, () => string> = {
    sun: () => `<circle cx="${cx}" cy="${height * 0.52}" r="${unit * 0.42}" fill="${figure}"/>`,
    rays: () =>
      `<g fill="${figure}">${Array.from({ length: 12 }, (_, i) => {
        const from = (i / 12) * 6.2832;
        const point = (angle: number) =>
          `${(cx + Math.cos(angle) * size).toFixed(0)} ${(height * 0.55 + Math.sin(angle) * size).toFixed(0)}`;
        return `<path d="M${cx} ${height * 0.55}L${point(from)}L${point(from + 0.26)}Z"/>`;
      }).join('')}</g>`,
    waves: () =>
      `<g fill="none" stroke="${figure}" stroke-width="${unit * 0.055}">${Array.from({ length: 9 }, (_, i) => {
        const y = (i - 0.5) * height * 0.14;
        const step = width / 4;
        return `<path d="M${-step} ${y}q${step / 2} ${-unit * 0.13} ${step} 0t${step} 0t${step} 0t${step} 0t${step} 0t${step} 0"/>`;
      }).join('')}</g>`,
    arches: () =>
      `<g fill="none" stroke="${figure}" stroke-width="${unit * 0.07}">${[0.18, 0.32, 0.46, 0.6].map((r) => `<path d="M${cx - r * size} ${height}V${height * 0.62}a${r * size} ${r * size} 0 0 1 ${2 * r * size} 0V${height}"/>`).join('')}</g>`,
    blobs: () =>
      `<g fill="${figure}"><circle cx="${width * 0.14}" cy="${height * 0.2}" r="${unit * 0.3}"/><circle cx="${width * 0.88}" cy="${height * 0.72}" r="${unit * 0.38}"/><circle cx="${width * 0.78}" cy="${height * 0.12}" r="${unit * 0.1}"/></g>`,
    bars: () =>
      `<g fill="${figure}">${[0.32, 0.55, 0.8, 0.62, 0.9, 0.7, 0.42, 0.58, 0.3].map((h, i) => `<rect x="${(i + 0.2) * (width / 9)}" y="${height * (0.5 - h / 2)}" width="${(width / 9) * 0.6}" height="${height * h}" rx="${(width / 9) * 0.3}"/>`).join('')}</g>`,
    rings: () =>
      `<g fill="none" stroke="${figure}" stroke-width="${unit * 0.05}">${[0.2, 0.32, 0.44, 0.56, 0.68, 0.8].map((r) => `<circle cx="${cx}" cy="${height * 0.5}" r="${r * size}"/>`).join('')}</g>`,
    halftone: () => {
      const step = unit / 13;
      return `<g fill="${figure}">${Array.from({ length: Math.ceil(height / step) }, (_, row) =>
        Array.from({ length: Math.ceil(width / step) }, (__, column) => {
          const r = step * 0.46 * Math.max(0, 1.1 - (row * step) / height - ((column * step) / width) * 0.4);
          return r > 0.6
            ? `<circle cx="${(column * step + (row % 2 ? step / 2 : 0)).toFixed(1)}" cy="${(row * step).toFixed(1)}" r="${r.toFixed(1)}"/>`
            : '';
        }).join(''),
      ).join('')}</g>`;
    },
    hills: () =>
      `<circle cx="${width * 0.74}" cy="${height * 0.3}" r="${unit * 0.14}" fill="${accent}"/><path d="M0 ${height * 0.62}Q${width * 0.2} ${height * 0.36} ${width * 0.42} ${height * 0.6}T${width} ${height * 0.5}V${height}H0Z" fill="${figure}"/>`,
    split: () => `<path d="M0 ${height * 0.7}L${width} ${height * 0.3}V${height}H0Z" fill="${figure}"/>`,
  };
  return `<rect width="${width}" height="${height}" fill="${ground}"/>${figures[kind]()}`;
};

/** Draws small stars at these positions. */
export const sparks = (color: string, places: [x: number, y: number, r: number][]) =>
  places.map(([x, y, r]) => at(x, y, spark(color, r))).join('');
