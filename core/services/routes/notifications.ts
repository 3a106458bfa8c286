import type { LinkParameters } from './linkParameters';
import { oneOf } from './oneOf';

export interface NotificationRoutes {
  /** If `review` is true, the member is asked to review the app. */
  NotificationScreen: { defaultTab?: 'updates' | 'activities'; review?: boolean } | undefined;
}

export const notificationLinks: LinkParameters<NotificationRoutes> = {
  NotificationScreen: { defaultTab: oneOf('updates', 'activities') },
};
