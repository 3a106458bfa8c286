import type { ComponentType } from 'react';

import type { NavigateTo } from '@/ui/kit/screen/screenProps';

export interface LayoutProps {
  label?: string;
  title: string;
  subtitle: string;
  image?: string;
}

/** How one kind of shared thing is shown, and what a tap on it opens. */
export interface ShareCard<R> {
  label?: string;
  title?: (record: R) => string;
  subtitle: (record: R) => string;
  image?: (record: R) => string | undefined;
  /** `ShareCardRow` unless another is named. */
  layout?: ComponentType<LayoutProps>;
  isRound?: boolean;
  /** While pressed. */
  opacity?: number;
  open: (record: R, navigateTo: NavigateTo) => void;
  /** Its screen also shows what is over. */
  opensExpired?: boolean;
}

const SEPARATOR = '  ∙  ';

/** The parts of a subtitle that are known. */
export const joined = (...parts: readonly (string | undefined)[]): string => parts.filter(Boolean).join(SEPARATOR);

const MAX_TITLE_LENGTH = 25;
export const shortened = (text = ''): string => (text.length > MAX_TITLE_LENGTH ? `${text.slice(0, MAX_TITLE_LENGTH)}...` : text);
