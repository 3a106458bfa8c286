import { appStore } from '@/core/store/store';
import { timelineDispatcher } from '@/core/store/timeline';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';

/**
 * Closes the form for a post and opens the timeline, which shows the progress of publishing. The timeline scrolls to the top,
 * where the new post will appear.
 */
export function returnToTimeline({ popToTop, navigateTo }: Pick<EnhancedScreenProps, 'popToTop' | 'navigateTo'>): void {
  appStore.dispatch(timelineDispatcher.setScrollDirection('top'));
  popToTop();
  navigateTo('HomeStack', { screen: 'TimelineScreen', pop: true });
}
