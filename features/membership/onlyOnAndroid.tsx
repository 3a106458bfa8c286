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
  // The frame carries the name of what it shows.
  const shown = useMemo(() => route && { ...route, name: INFORMATION }, [route]);
  return (
    <NavigationRouteContext value={shown}>
      <MembershipScreen {...props} />
    </NavigationRouteContext>
  );
}

/** iOS sells no membership: whatever opens a step of the purchase there finds the information about it. */
export const onlyOnAndroid = (Step: ComponentType<NavigatorProps>): ComponentType<NavigatorProps> =>
  isIos ? Information : Step;
