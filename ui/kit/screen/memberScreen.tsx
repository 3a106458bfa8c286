import { NavigationRouteContext } from '@react-navigation/native';
import { Component, Fragment, useContext } from 'react';
import type { ComponentProps, ComponentType, ReactNode } from 'react';
import { useSelector } from 'react-redux';

import type { SignedInMember, UserRecord } from '@/core/api/records/userRecord';
import { hasUnsavedInput } from '@/core/services/changes/unsavedInput';
import type { RootState } from '@/core/store/rootReducer';
import type { Id } from '@/core/util/read';

import { _enhancedNavigation } from './enhancedNavigation';
import { GuestGate } from './GuestGate';
import type { EnhancedScreenProps, NavigatorProps, RouteParamMapper } from './screenProps';

export interface MemberScreenProps extends EnhancedScreenProps {
  /** The signed-in member. For a guest, `id_user` is missing. */
  userData: UserRecord;
}

/** Like `MemberScreenProps`, but `userData.id_user` is always set. */
export interface MemberOnlyScreenProps extends MemberScreenProps {
  userData: SignedInMember;
}

interface ViewerProps {
  idViewer: Id | undefined;
  routeKey: string | undefined;
  staysOnSignIn: boolean;
  children: ReactNode;
}

interface ViewerState extends Pick<ViewerProps, 'idViewer'> {
  /** Increased in order to unmount the screen and mount it again. */
  mountKey: number;
}

class RemountForMember extends Component<ViewerProps, ViewerState> {
  static getDerivedStateFromProps({ idViewer, routeKey, staysOnSignIn }: ViewerProps, state: ViewerState): ViewerState | null {
    if (idViewer === state.idViewer) return null;
    const keepsScreen = !state.idViewer && (staysOnSignIn || hasUnsavedInput(routeKey));
    return { idViewer, mountKey: keepsScreen ? state.mountKey : state.mountKey + 1 };
  }

  state: ViewerState = { idViewer: this.props.idViewer, mountKey: 0 };

  render() {
    return <Fragment key={this.state.mountKey}>{this.props.children}</Fragment>;
  }
}

/** The props that the caller of a wrapped screen still has to pass. Most screens have none. */
type Remaining<P, D> = Omit<P, keyof MemberScreenProps | keyof NavigatorProps | keyof D> & NavigatorProps;

/**
 * Wraps a screen whose content depends on the signed-in member. When somebody signs in or out, the screen is mounted again,
 * because its data was loaded for somebody else. There is one exception: if a guest has started to fill in a form, the
 * screen stays as it is after the sign-in.
 *
 * With `staysOnSignIn`, the screen always stays when a guest signs in, so that they keep their place. The screen must then
 * load its data again by itself.
 */
export function memberScreen<P extends MemberScreenProps, D extends Partial<P> = object>(
  Screen: ComponentType<P>,
  mapParams?: RouteParamMapper<D>,
  { staysOnSignIn = false }: { staysOnSignIn?: boolean } = {},
): ComponentType<Remaining<P, D>> {
  const Enhanced = _enhancedNavigation<P, D>(Screen, mapParams);
  return function MemberScreen(ownProps) {
    const userData = useSelector(({ auth }: RootState) => auth.user);
    const routeKey = useContext(NavigationRouteContext)?.key;
    // `ownProps` and `userData` together contain all props that `Enhanced` declares. The cast is needed because TypeScript
    // can't check this for the generic type `P`.
    const properties = { ...ownProps, userData } as unknown as ComponentProps<typeof Enhanced>;
    return (
      <RemountForMember idViewer={userData.id_user} routeKey={routeKey} staysOnSignIn={staysOnSignIn}>
        <Enhanced {...properties} />
      </RemountForMember>
    );
  };
}

/** Like `memberScreen`, for a screen that is only for members. The screen is never mounted for a guest. */
export function memberOnlyScreen<P extends MemberOnlyScreenProps, D extends Partial<P> = object>(
  Screen: ComponentType<P>,
  mapParams?: RouteParamMapper<D>,
): ComponentType<Remaining<P, D>> {
  const ForMember = memberScreen<P, D>(Screen, mapParams);
  return function MemberOnlyScreen(props) {
    const isMember = useSelector(({ auth }: RootState) => !!auth.user.id_user);
    return isMember ? <ForMember {...props} /> : <GuestGate {...props} />;
  };
}
