import { pageOf } from './page';
import type { Page } from './page';

/** Where the publishers of auditions look after them. */
export const businessPage = (): Page => ({
  html: pageOf(
    'Velumo Business',
    '<h1>Velumo Business</h1><p>Kelola audition dan acaramu: lihat siapa yang mendaftar, dengarkan karyanya, dan kabari yang terpilih.</p>' +
      '<p>Butuh bantuan? Tulis ke bisnis@velumo.test.</p>',
  ),
});
