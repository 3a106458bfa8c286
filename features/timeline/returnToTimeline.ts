import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';

/** Closes the form for a post and opens the timeline, which shows the progress of publishing. */
export function returnToTimeline({ popToTop, navigateTo }: Pick<EnhancedScreenProps, 'popToTop' | 'navigateTo'>): void {
  popToTop();
  navigateTo('HomeStack', { screen: 'TimelineScreen', pop: true });
}
