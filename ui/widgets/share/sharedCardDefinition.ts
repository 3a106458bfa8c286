import type { ComponentType } from 'react';

import type { NavigateTo } from '@/ui/kit/screen/screenProps';

export interface LayoutProps {
  label?: string;
  title: string;
  subtitle: string;
  image?: string;
}

/** Defines how one type of shared content is shown, and which screen a press on the card opens. */
export interface SharedCardDefinition<R> {
  label?: string;
  title?: (record: R) => string;
  subtitle: (record: R) => string;
  image?: (record: R) => string | undefined;
  /** The default is `ShareCardRow`. */
  layout?: ComponentType<LayoutProps>;
  hasRoundPicture?: boolean;
  /** The opacity while the card is being pressed. */
  opacity?: number;
  open: (record: R, navigateTo: NavigateTo) => void;
  /** True if the card can still be opened after the listing has expired. */
  opensExpired?: boolean;
}

const SEPARATOR = '  ∙  ';

/** Joins the parts of a subtitle. Leaves out the empty ones. */
export const joinParts = (...parts: readonly (string | undefined)[]): string => parts.filter(Boolean).join(SEPARATOR);

const MAX_PART_LENGTH = 25;
export const shorten = (text = ''): string => (text.length > MAX_PART_LENGTH ? `${text.slice(0, MAX_PART_LENGTH)}...` : text);
