import { pageOf } from './page';
import type { Page } from './page';

/** The web site on which publishers manage their auditions. */
export const businessPage = (): Page => ({
  html: pageOf(
    'Velumo Business',
    '<h1>Velumo Business</h1><p>Kelola audition dan acaramu: lihat siapa yang mendaftar, dengarkan karyanya, dan kabari yang terpilih.</p>' +
      '<p>Butuh bantuan? Tulis ke bisnis@velumo.test.</p>',
  ),
});
