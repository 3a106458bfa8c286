import type { ArtistSpotlight } from '@/core/api/records/artistSpotlight';

export interface SpotlightSection {
  title: string;
  subtitle: string;
  /** The screen that "Lihat Semua" (see all) opens. */
  route?: 'PopularArtistListScreen' | 'NewMusicListScreen' | 'NewArtistListScreen';
  key_data: Extract<keyof ArtistSpotlight, 'popular_artist' | 'new_music' | 'top_artist' | 'new_artist'>;
  /** Draws a line above the section. */
  line?: true;
  /** Shows the items in one row that scrolls horizontally. */
  horizontal?: true;
  empty_message: string;
}

/** The sections in the order in which they are shown. */
export const SPOTLIGHT_SECTIONS: readonly SpotlightSection[] = [
  {
    title: 'Velumo Popular Artist',
    subtitle: 'Artist & musisi terpopuler',
    route: 'PopularArtistListScreen',
    key_data: 'popular_artist',
    horizontal: true,
    empty_message: 'Maaf, untuk saat ini belum ada\nArtist & musisi terpopuler yang tersedia',
  },
  {
    title: 'New Uploaded Music',
    subtitle: 'Lagu terbaru dari Artist Velumo',
    route: 'NewMusicListScreen',
    key_data: 'new_music',
    line: true,
    empty_message: 'Maaf, untuk saat ini belum ada\nLagu terbaru yang tersedia',
  },
  {
    title: 'Top 5 Velumo’s Artist',
    subtitle: 'Artist & musisi papan atas di Velumo',
    key_data: 'top_artist',
    line: true,
    empty_message: 'Maaf, untuk saat ini belum ada\nArtist & musisi papan atas yang tersedia',
  },
  {
    title: 'New Sound. New Artist',
    subtitle: 'Artist & musisi pendatang baru',
    route: 'NewArtistListScreen',
    key_data: 'new_artist',
    line: true,
    horizontal: true,
    empty_message: 'Maaf, untuk saat ini belum ada\nArtist & musisi pendatang baru yang tersedia',
  },
];
