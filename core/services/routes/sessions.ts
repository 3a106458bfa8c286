import type { postCreateSession } from '@/core/api/endpoints/sessions';
import { readId } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';
import { oneOf } from './oneOf';

/** The fields of the first step of the form for proposing a session. */
type SessionContent = Pick<
  Parameters<typeof postCreateSession>[0],
  'title' | 'description' | 'available_presentation' | 'date_schedule' | 'session_moderator' | 'price' | 'total_seats'
>;

export interface SessionRoutes {
  VelumeetScreen: undefined;
  VmListScreen: { category?: 'session' | 'speaker' };
  SessionDetail: { id_ads?: Id };
  SpeakerDetail: { id_ads?: Id };
  SessionRegisterForm: { id_ads?: Id };
  CreateSessionContentForm: undefined;
  CreateSessionSpeakerForm: { sessionDetail?: SessionContent };
}

export const sessionLinks: LinkParameters<SessionRoutes> = {
  VelumeetScreen: {},
  VmListScreen: { category: oneOf('session', 'speaker') },
  SessionDetail: { id_ads: readId },
  SpeakerDetail: { id_ads: readId },
  SessionRegisterForm: { id_ads: readId },
  CreateSessionContentForm: {},
  CreateSessionSpeakerForm: {},
};
