import { readFields, readId, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { clientHttp, failureInfo } from '../clientHttp';
import { get, LIST, LONG_TIMEOUT, post } from '../endpoint';
import type { CallOptions, RoutedEndpoint } from '../endpoint';
import { isAccepted } from '../envelope';
import type { ApiEnvelope } from '../envelope';
import { readExperienceGroups, readJourney, readJourneys, readWorksToChoose } from '../records/journey';
import type { ExperienceGroups, Journey } from '../records/journey';
import { emitRefusal } from '../refusals';

import type { UserParams, Page, ViewerParams } from './parameters';

type JourneyType = 'song' | 'video' | 'visual_art' | 'music_journey' | 'performance_journey';

type Journeys = readonly Journey[];
/** If `id_journey` is set, the service returns only this work. If not, it returns all works of the member `id_user`. */
type Works = UserParams & { id_journey?: Id };

export const getProfileSongs = get<Works, Journeys>('/v1/journey', readJourneys, { ...LIST, query: { type: 'song' } });
export const getProfileVideos = get<Works, Journeys>('/v1/journey', readJourneys, { ...LIST, query: { type: 'video' } });
export const getProfileArts = get<Works & Page, Journeys>('/v1/journey', readJourneys, {
  ...LIST,
  query: { type: 'visual_art' },
});
export const getProfileDetailArt = get<{ id_journey: Id }, Journey>('/v1/journey', readJourney);
export const getProfileSongVideo = get<UserParams & Page, Journeys>('/v1/journey/song_video', readWorksToChoose, LIST);
export const getExperiences = get<UserParams, ExperienceGroups>('/v1/journey/experience', readExperienceGroups, LIST);
export const getJourneyV2 = get<UserParams & ViewerParams & Page & { type: JourneyType }, Journeys>(
  '/v2/profile/journey',
  readJourneys,
  LIST,
);

// Songs

interface SongLinkForm extends UserParams {
  id_journey?: Id;
  title: string;
  description?: string;
  url_song: string;
}
export const postSongLink = post<SongLinkForm>('/v1/journey/create_journey/song', undefined, LONG_TIMEOUT);
export const putSongLink = post<SongLinkForm>('v1/journey/edit_journey/song');

interface SongFileForm extends UserParams {
  id_journey?: Id;
  id_song?: Id;
  title: string;
  album_name?: string;
  artist_name?: string;
  description?: string;
  composer?: string;
  year?: string;
  genre?: readonly string[];
  /** The picture as Base64. */
  cover_image?: string;
  url_song?: string;
  size_song?: number;
}
export const postSongFile = post<SongFileForm>('/v1/journey/create_journey/song', undefined, {
  query: { type: 'upload' },
  ...LONG_TIMEOUT,
});
export const putSongFile = post<SongFileForm>('v1/journey/edit_journey/song', undefined, { query: { type: 'upload' } });

/**
 * Converts the response of a song upload to the format of all other responses, because the service only sends `id_song`,
 * without `code` and `result`.
 */
function readUpload(body: unknown): ApiEnvelope<{ id_song: Id }> {
  const { code, message, id_song: idSong } = readFields(body);
  const id = readId(idSong);
  const result = { id_song: id };
  if (id) return { code: 200, result };
  // Without an id, the upload has failed, even if the response says that it was accepted.
  const refusal = { code: readText(code), message: readText(message), result };
  return isAccepted(refusal) ? { code: 500, result } : refusal;
}

const UPLOAD = 'v1/music/upload';

/** Uploads a song file. The form needs the fields `id_user` and `music_file`. */
export const postMusicFile: RoutedEndpoint<FormData, { id_song: Id }> = Object.assign(
  async (form: FormData, options?: CallOptions) => {
    const response = await clientHttp.post(UPLOAD, form, options);
    const data = readUpload(response.data);
    if (!isAccepted(data)) emitRefusal(failureInfo(UPLOAD, response));
    return { ...response, data };
  },
  { route: { method: 'POST', path: UPLOAD } as const },
);

// Videos and artworks

interface VideoForm extends UserParams {
  id_journey?: Id;
  title: string;
  description?: string;
  url_video: string;
}
export const postProfileAddVideo = post<VideoForm>('/v1/journey/create_journey/video', undefined, LONG_TIMEOUT);
export const putProfileEditVideo = post<VideoForm>('/v1/journey/edit_journey/video');

interface ArtworkForm extends UserParams {
  id_journey?: Id;
  title: string;
  description: string;
  /** The pictures as Base64. */
  image: readonly string[];
  image_name: readonly string[];
}
export const postProfileAddArt = post<ArtworkForm>('/v1/journey/create_journey/visual_art', undefined, LONG_TIMEOUT);
export const putProfileEditArt = post<ArtworkForm>('/v1/journey/edit_journey/visual_art');

// Experiences

interface MusicForm extends UserParams {
  role: string;
  company: string;
  description: string;
  /** All pictures as Base64, even those that the service already has. */
  media: readonly string[];
  /** Format: "MM/YYYY" */
  startJoin: string;
  /** Format: "MM/YYYY", or "Now" if the member still holds the role. */
  until: string;
}
export const postMusicJourney = post<MusicForm>('v1/journey/create_journey/music_journey', undefined, LONG_TIMEOUT);
export const postEditMusicExperiences = post<MusicForm & { id_journey: Id }>('v1/journey/edit_journey/music_journey');

interface PerformanceForm extends UserParams {
  title: string;
  company: string;
  /** Format: "MM/YYYY". The form `EditExperiencePerformance` can also send "DD/MM/YYYY". */
  event_date: string;
  role: string;
  event_location: string;
  /**
   * New pictures as Base64, and existing pictures as URLs. Only the form `EditExperiencePerformance` sends existing pictures
   * as Base64, too.
   */
  media: readonly string[];
}
export const postPerformanceJourney = post<PerformanceForm>(
  'v1/journey/create_journey/performance_journey',
  undefined,
  LONG_TIMEOUT,
);
export const postUpdatePerformanceJourney = post<PerformanceForm & { id_journey: Id }>(
  'v1/journey/edit_journey/performance_journey',
);
export const postEditPerformanceExperiences = post<PerformanceForm & { id_journey: Id; description: string }>(
  'v1/journey/edit_journey/performance_journey',
);

// Endpoints that delete a work of any type

export const postProfileDelVideo = post<{ id_journey: Id }>('/v1/journey/remove_journey/');
export const postProfileDelJourney = post<{ id_journey: Id }>('/v1/journey/remove_journey/');
export const postRemoveExperiences = post<{ id_journey: Id }>('v1/journey/remove_journey');

const removeJourney = post<{ id_journey: Id | number }>('/v1/journey/remove_journey');
/** Deletes a work. Unlike the endpoints above, this one takes the id itself and not an object. */
export const deleteJourney: RoutedEndpoint<Id | number, unknown> = Object.assign(
  (idJourney: Id | number, options?: CallOptions) => removeJourney({ id_journey: idJourney }, options),
  { route: removeJourney.route },
);
