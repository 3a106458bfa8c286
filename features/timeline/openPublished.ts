import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';

/** Leaves the forms and shows the timeline, whose strip tells how the publication goes. */
export function openPublished({ popToTop, navigateTo }: Pick<EnhancedScreenProps, 'popToTop' | 'navigateTo'>): void {
  popToTop();
  navigateTo('HomeStack', { screen: 'TimelineScreen', pop: true });
}
