import { StackActions } from '@react-navigation/native';
import { Component, Fragment } from 'react';
import type { ComponentProps, ComponentType, ReactNode } from 'react';
import { useSelector } from 'react-redux';

import type { SignedInMember, UserRecord } from '@/core/api/records/userRecord';
import type { RootState } from '@/core/store/rootReducer';
import { viewerId } from '@/core/store/viewerId';
import type { Id } from '@/core/util/read';

import { Container } from './Container';
import { _enhancedNavigation } from './enhancedNavigation';
import type { NavigatorProps } from './enhancedNavigation';
import type { EnhancedScreenProps, RouteParamMapper, ScreenNavigation } from './screenProps';
import { UnsavedForms } from './UnsavedForm';

export interface MemberScreenProps extends EnhancedScreenProps {
  /** The signed-in member. For a guest, `id_user` is missing. */
  userData: UserRecord;
}

/** The props of a screen that is wrapped in `memberOnlyScreen`. */
export interface MemberOnlyScreenProps extends MemberScreenProps {
  userData: SignedInMember;
}

interface ViewerProps {
  idViewer: Id | undefined;
  staysOnSignIn: boolean;
  children: ReactNode;
}

interface ViewerState extends Pick<ViewerProps, 'idViewer'> {
  /** Increased in order to unmount the screen and mount it again. */
  mountKey: number;
  unsavedForms: Set<object>;
}

class RemountForMember extends Component<ViewerProps, ViewerState> {
  static getDerivedStateFromProps({ idViewer, staysOnSignIn }: ViewerProps, state: ViewerState): Partial<ViewerState> | null {
    if (idViewer === state.idViewer) return null;
    const keepsScreen = !state.idViewer && (staysOnSignIn || state.unsavedForms.size > 0);
    return { idViewer, mountKey: keepsScreen ? state.mountKey : state.mountKey + 1 };
  }

  state: ViewerState = { idViewer: this.props.idViewer, mountKey: 0, unsavedForms: new Set() };

  render() {
    return (
      <UnsavedForms value={this.state.unsavedForms}>
        <Fragment key={this.state.mountKey}>{this.props.children}</Fragment>
      </UnsavedForms>
    );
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
 * load its data again by itself. Don't use this for a screen that calls `redirectGuest`, because such a screen only loads its
 * data when it is mounted again.
 */
export function memberScreen<P extends MemberScreenProps, D extends Partial<P> = object>(
  Screen: ComponentType<P>,
  mapParams?: RouteParamMapper<D>,
  { staysOnSignIn = false }: { staysOnSignIn?: boolean } = {},
): ComponentType<Remaining<P, D>> {
  const Enhanced = _enhancedNavigation<P, D>(Screen, mapParams);
  return function MemberScreen(ownProps) {
    const userData = useSelector(({ auth }: RootState) => auth.user);
    // `ownProps` and `userData` together contain all props that `Enhanced` declares. The cast is needed because TypeScript
    // can't check this for the generic type `P`.
    const properties = { ...ownProps, userData } as unknown as ComponentProps<typeof Enhanced>;
    return (
      <RemountForMember idViewer={userData.id_user} staysOnSignIn={staysOnSignIn}>
        <Enhanced {...properties} />
      </RemountForMember>
    );
  };
}

interface MemberOnlyScreen extends Pick<MemberScreenProps, 'userData' | 'navigateTo'> {
  navigation?: ScreenNavigation;
}

const isGuest = () => !viewerId();

/**
 * Opens the sign-in when a guest comes back to this screen. `redirectGuest` only runs when a screen is mounted, but the first
 * screen of a tab stays mounted while the guest is in another tab.
 */
function redirectOnFocus(screen: MemberOnlyScreen): void {
  const unsubscribe = screen.navigation?.addListener('focus', () => {
    unsubscribe?.();
    if (isGuest()) redirectToSignIn(screen);
  });
}

function redirectToSignIn(screen: MemberOnlyScreen): void {
  const { navigation, navigateTo } = screen;
  const unsubscribeBlur = navigation?.addListener('blur', () => {
    unsubscribeBlur?.();
    const unsubscribeFocus = navigation.addListener('focus', () => {
      unsubscribeFocus();
      if (!isGuest()) return;
      if (navigation.getState().index > 0) return navigation.dispatch(StackActions.pop());
      redirectOnFocus(screen);
      navigateTo('ExploreStack');
    });
  });
  navigateTo('AuthNavigator');
}

/**
 * For a guest, opens the sign-in and returns true. In that case, the screen must not load anything.
 *
 * After signing in, the member sees the screen again, newly mounted. A guest who doesn't sign in goes back to the previous
 * screen. If there is none in this tab, the first tab opens.
 */
export function redirectGuest(screen: MemberOnlyScreen): boolean {
  if (screen.userData.id_user) return false;
  // Open the sign-in only after the navigator has opened this screen completely, for two reasons:
  // - Until then, the previous screen counts as focused. It would handle the back button even while the sign-in is visible.
  // - A sign-out mounts all open screens again before it closes them. Without the delay, they would open the sign-in.
  setTimeout(() => {
    if (screen.navigation?.isFocused() ?? true) redirectToSignIn(screen);
    else redirectOnFocus(screen);
  });
  return true;
}

/** Shown to a guest in place of a screen for members. Opens the sign-in. */
class GuestGate extends Component<MemberScreenProps & { navigation: ScreenNavigation }> {
  componentDidMount() {
    redirectGuest(this.props);
  }

  render() {
    return <Container title="" onBack={this.props.navigateBack} />;
  }
}

const Gate = memberScreen(GuestGate);

/** Like `memberScreen`, for a screen that is only for members. The screen is never mounted for a guest. */
export function memberOnlyScreen<P extends MemberOnlyScreenProps, D extends Partial<P> = object>(
  Screen: ComponentType<P>,
  mapParams?: RouteParamMapper<D>,
): ComponentType<Remaining<P, D>> {
  const ForMember = memberScreen<P, D>(Screen, mapParams);
  return function MemberOnlyScreen(props) {
    const isMember = useSelector(({ auth }: RootState) => !!auth.user.id_user);
    return isMember ? <ForMember {...props} /> : <Gate {...props} />;
  };
}
