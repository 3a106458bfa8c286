import type { ComponentType } from 'react';

import type { AdRecord } from '@/core/api/records/adRecord';
import { SessionCard } from '@/ui/widgets/cards/SessionCard';

import { SpeakerCard } from './SpeakerCard';

interface CategoryVariant {
  listTitle: string;
  listItem: ComponentType<{ ads?: AdRecord; loading?: boolean; list?: boolean }>;
  /** The number of columns. The default is 1. */
  column?: number;
}

/**
 * How the listings of each category are shown. In the service, the names of these categories begin with "vm_", e.g.
 * "vm_session".
 */
export const velumeetConfig: Readonly<Record<'session' | 'speaker', CategoryVariant>> = {
  session: { listTitle: 'Session List', listItem: SessionCard },
  speaker: { listTitle: 'Speaker List', listItem: SpeakerCard, column: 2 },
};
