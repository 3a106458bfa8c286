import { number, object, string } from 'yup';

import type { FieldsFor } from '@/core/api/endpoint';
import type { postSongFile } from '@/core/api/endpoints/portfolio';
import type { Journey } from '@/core/api/records/journey';
import type { PickedDocument } from '@/core/platform/documents';
import { filledList } from '@/core/util/filledList';
import { objectMapper } from '@/core/util/objectMapper';
import type { Id } from '@/core/util/read';

const MB = 1024 * 1024;
export const MAX_SONG_BYTES = 25 * MB;
export const MAX_PICTURE_BYTES = 10 * MB;

export interface SongFormValues {
  title: string;
  albumName: string;
  artistName: string;
  year: string;
  genre: readonly string[];
  /** Only set for a file that the member has just selected. */
  songFile?: PickedDocument;
  /**
   * The size of the last selected file in bytes, even if this file is too big. 0 if the member edits a stored song and keeps its
   * file.
   */
  songSize?: number;
  songUrl?: string;
  songId?: Id;
  /** The title that a stored song had when the form opened. */
  songName?: string;
  coverImageUri: string;
  /** Only set for a picture that the member has just selected. */
  coverImageb64?: string;
  coverImageName?: string;
  coverImageSize?: number;
  description?: string;
  composer?: string;
}

export const EMPTY_SONG: SongFormValues = { title: '', albumName: '', artistName: '', year: '', genre: [], coverImageUri: '' };

export const FORM_VALIDATION = object({
  title: string().required(),
  albumName: string().required(),
  artistName: string().required(),
  coverImageUri: string().required(),
  genre: filledList(),
  year: string().required(),
  coverImageSize: number().max(MAX_PICTURE_BYTES, 'Photo size should be less then 10 MB'),
  songSize: number().required().max(MAX_SONG_BYTES, 'Song size should be less then 25 MB'),
});

const MAPPER_FROM_API = {
  title: 'title',
  description: 'description',
  songUrl: 'additional_data.url_song',
  songSize: () => 0,
  artistName: ({ additional_data: data }: Journey) => data.artist_name ?? '',
  coverImageUri: ({ additional_data: data }: Journey) => data.cover_image ?? '',
  albumName: 'album_name',
  year: ({ additional_data: data }: Journey) => data.year ?? '',
  composer: 'additional_data.composer',
  genre: ({ additional_data: data }: Journey) => data.genre ?? [],
  songName: 'title',
  songId: 'additional_data.id_song',
} as const;

export const songFormValuesOf = (song: Journey): SongFormValues => objectMapper(song, MAPPER_FROM_API);

export const MAPPER_FOR_API = {
  title: 'title',
  id_song: 'songId',
  description: 'description',
  url_song: 'songUrl',
  size_song: 'songSize',
  artist_name: 'artistName',
  cover_image: 'coverImageb64',
  album_name: 'albumName',
  year: 'year',
  composer: 'composer',
  genre: 'genre',
} as const satisfies FieldsFor<typeof postSongFile>;
