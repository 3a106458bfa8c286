import type { postCreateSession } from '@/core/api/endpoints/learn';
import type { AlbumCategory } from '@/core/api/records/settingValues';
import type { OutgoingDraft } from '@/core/util/outgoingDraft';
import { readId, readNumber, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';
import { oneOf } from './oneOf';

/** The fields of the first step of the form for proposing a session. */
type SessionContent = Pick<
  Parameters<typeof postCreateSession>[0],
  'title' | 'description' | 'available_presentation' | 'date_schedule' | 'session_moderator' | 'price' | 'total_seats'
>;

export interface LearnRoutes {
  PremiumVideoTeaser: { id_ads?: Id };
  PremiumVideoFull: { id_ads?: Id };
  VideoListScreen: undefined;
  VelumeetScreen: undefined;
  VmListScreen: { category?: 'session' | 'speaker' };
  SessionDetail: { id_ads?: Id };
  SpeakerDetail: { id_ads?: Id };
  SessionRegisterForm: { id_ads?: Id };
  /** `id_episode` is the episode that starts playing at once. */
  VelucastDetail: { id_ads?: Id; id_episode?: Id };
  VelucastScreen: undefined;
  /** If only the category's id is given, the screen loads the rest. */
  VelucastListAlbum: { category?: Pick<AlbumCategory, 'id_vc_album_category'> & Partial<AlbumCategory> };
  /** `tabToShow` is 0 for podcasts and 1 for videos. */
  VelumoLearnScreen: { tabToShow?: number } | undefined;
  /** `category` is the name of the category that is selected at first. */
  PodcastListScreen: { category?: string } | undefined;
  VelumoLearnAboutScreen: undefined;
  CreateSessionContentForm: undefined;
  CreateSessionSpeakerForm: { sessionDetail?: SessionContent; outgoing?: OutgoingDraft };
}

export const learnLinks: LinkParameters<LearnRoutes> = {
  PremiumVideoTeaser: { id_ads: readId },
  PremiumVideoFull: { id_ads: readId },
  VideoListScreen: {},
  VelumeetScreen: {},
  VmListScreen: { category: oneOf('session', 'speaker') },
  SessionDetail: { id_ads: readId },
  SpeakerDetail: { id_ads: readId },
  SessionRegisterForm: { id_ads: readId },
  VelucastDetail: { id_ads: readId, id_episode: readId },
  VelucastScreen: {},
  VelucastListAlbum: {},
  VelumoLearnScreen: { tabToShow: readNumber },
  PodcastListScreen: { category: readText },
  VelumoLearnAboutScreen: {},
  CreateSessionContentForm: {},
  CreateSessionSpeakerForm: {},
};
