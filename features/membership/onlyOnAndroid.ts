import type { ComponentType } from 'react';

import { isIos } from '@/core/util/system';
import type { NavigatorProps } from '@/ui/kit/screen/screenProps';

import MembershipScreen from './MembershipScreen';

/** Replaces a purchase step with `MembershipScreen` on iOS, because memberships aren't sold there. */
export const onlyOnAndroid = (Step: ComponentType<NavigatorProps>): ComponentType<NavigatorProps> =>
  isIos ? MembershipScreen : Step;
