import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useMemo } from 'react';
import type { ComponentType } from 'react';

import type { RouteName } from '@/core/services/routeParams';
import { isIos } from '@/core/util/system';
import type { NavigatorProps } from '@/ui/kit/screen/enhancedNavigation';

import MembershipScreen from './MembershipScreen';

const SHOWN_SCREEN: RouteName = 'MembershipScreen';

function StepReplacement(props: NavigatorProps) {
  const route = useContext(NavigationRouteContext);
  // The route still has the name of the purchase step, and `Container` uses this name as its `testID`. So replace it with the
  // name of the screen that is really shown.
  const shownRoute = useMemo(() => route && { ...route, name: SHOWN_SCREEN }, [route]);
  return (
    <NavigationRouteContext value={shownRoute}>
      <MembershipScreen {...props} />
    </NavigationRouteContext>
  );
}

/**
 * Returns the component of a purchase step unchanged on Android. On iOS, where memberships aren't sold, returns a component
 * that shows `MembershipScreen` instead.
 */
export const onlyOnAndroid = (Step: ComponentType<NavigatorProps>): ComponentType<NavigatorProps> =>
  isIos ? StepReplacement : Step;
