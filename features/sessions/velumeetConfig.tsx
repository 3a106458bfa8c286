import type { ComponentType } from 'react';

import type { AdRecord } from '@/core/api/records/adRecord';
import { SessionCard } from '@/ui/widgets/cards/SessionCard';

import { SpeakerCard } from './SpeakerCard';

interface CategoryVariant {
  listTitle: string;
  listItem: ComponentType<{ ads?: AdRecord; loading?: boolean; list?: boolean }>;
  /** One column when it isn't given. */
  column?: number;
}

/** How the listings of a category are shown, which is the one named "vm_" and this word. */
export const velumeetConfig: Readonly<Record<'session' | 'speaker', CategoryVariant>> = {
  session: { listTitle: 'Session List', listItem: SessionCard },
  speaker: { listTitle: 'Speaker List', listItem: SpeakerCard, column: 2 },
};
