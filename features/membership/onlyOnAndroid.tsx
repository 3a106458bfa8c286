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
  // Change the route's name, because `Container` uses it as its `testID`.
  const shown = useMemo(() => route && { ...route, name: INFORMATION }, [route]);
  return (
    <NavigationRouteContext value={shown}>
      <MembershipScreen {...props} />
    </NavigationRouteContext>
  );
}

/** Memberships aren't sold on iOS. So on iOS, every step of the purchase shows `MembershipScreen` instead. */
export const onlyOnAndroid = (Step: ComponentType<NavigatorProps>): ComponentType<NavigatorProps> => (isIos ? Information : Step);
