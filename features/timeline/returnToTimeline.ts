import { appStore } from '@/core/store/store';
import { timelineDispatcher } from '@/core/store/timeline';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';

/**
 * Closes the form for a post and opens the timeline, which shows the progress of publishing. If the member has already opened
 * another screen, only closes the form.
 */
export function returnToTimeline({ popToTop, navigateTo }: Pick<EnhancedScreenProps, 'popToTop' | 'navigateTo'>): void {
  appStore.dispatch(timelineDispatcher.shouldReloadFeed(true));
  if (popToTop()) navigateTo('HomeStack', { screen: 'TimelineScreen', pop: true });
}
