import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useMemo } from 'react';
import type { ComponentType } from 'react';

import type { RouteName } from '@/core/services/routeParams';
import { isIos } from '@/core/util/system';
import type { NavigatorProps } from '@/ui/kit/screen/enhancedNavigation';

import MembershipScreen from './MembershipScreen';

const INFORMATION: RouteName = 'MembershipScreen';

function Information(props: NavigatorProps) {
  const route = useContext(NavigationRouteContext);
  // The route still has the name of the purchase step, and `Container` uses this name as its `testID`. So replace it with the
  // name of the screen that is really shown.
  const informationRoute = useMemo(() => route && { ...route, name: INFORMATION }, [route]);
  return (
    <NavigationRouteContext value={informationRoute}>
      <MembershipScreen {...props} />
    </NavigationRouteContext>
  );
}

/** Returns the component of a purchase step. On iOS, where memberships aren't sold, returns `MembershipScreen` instead. */
export const onlyOnAndroid = (Step: ComponentType<NavigatorProps>): ComponentType<NavigatorProps> => (isIos ? Information : Step);
