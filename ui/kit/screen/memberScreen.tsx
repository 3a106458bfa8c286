import { StackActions } from '@react-navigation/native';
import { Component, Fragment } from 'react';
import type { ComponentProps, ComponentType, ReactNode } from 'react';
import { useSelector } from 'react-redux';

import type { UserRecord } from '@/core/api/records/userRecord';
import type { RootState } from '@/core/store/rootReducer';
import { viewerId } from '@/core/store/viewerId';
import type { Id } from '@/core/util/read';

import { UnsavedForms } from './UnsavedForm';
import { _enhancedNavigation } from './enhancedNavigation';
import type { NavigatorProps } from './enhancedNavigation';
import type { EnhancedScreenProps, RouteParamMapper, ScreenNavigation } from './screenProps';

export interface MemberScreenProps extends EnhancedScreenProps {
  /** Who looks; a guest has no `id_user`. */
  userData: UserRecord;
}

interface ViewerProps {
  idViewer: Id | undefined;
  children: ReactNode;
}

interface ViewerState extends Pick<ViewerProps, 'idViewer'> {
  /** Goes up when everything has to be drawn anew. */
  mountKey: number;
  unsavedForms: Set<object>;
}

class RemountForMember extends Component<ViewerProps, ViewerState> {
  static getDerivedStateFromProps({ idViewer }: ViewerProps, state: ViewerState): Partial<ViewerState> | null {
    if (idViewer === state.idViewer) return null;
    const isGoingOn = !state.idViewer && state.unsavedForms.size > 0;
    return { idViewer, mountKey: isGoingOn ? state.mountKey : state.mountKey + 1 };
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

/** What the caller of such a screen still has to give: nothing, for most. */
type Remaining<P, D> = Omit<P, keyof MemberScreenProps | keyof NavigatorProps | keyof D> & NavigatorProps;

/**
 * A screen that knows who looks at it. What it has loaded is about its viewer, so it begins anew when somebody else signs
 * in; only a form that a guest had begun goes on as it is.
 */
export function memberScreen<P extends MemberScreenProps, D extends Partial<P> = object>(
  Screen: ComponentType<P>,
  mapParams?: RouteParamMapper<D>,
): ComponentType<Remaining<P, D>> {
  const Enhanced = _enhancedNavigation<P, D>(Screen, mapParams);
  return function MemberScreen(given) {
    const userData = useSelector(({ auth }: RootState) => auth.user);
    // Together they are what the wrapper asks for; the compiler can't add up an open `P`.
    const properties = { ...given, userData } as unknown as ComponentProps<typeof Enhanced>;
    return (
      <RemountForMember idViewer={userData.id_user}>
        <Enhanced {...properties} />
      </RemountForMember>
    );
  };
}

interface Visitor extends Pick<MemberScreenProps, 'userData' | 'navigateTo'> {
  navigation?: ScreenNavigation;
}

const isGuest = () => !viewerId();

/** A tab keeps its first screen, which then has to ask again. */
function redirectOnFocus(visitor: Visitor): void {
  const unsubscribe = visitor.navigation?.addListener('focus', () => {
    unsubscribe?.();
    if (isGuest()) redirectToSignIn(visitor);
  });
}

function redirectToSignIn(visitor: Visitor): void {
  const { navigation, navigateTo } = visitor;
  const unsubscribeBlur = navigation?.addListener('blur', () => {
    unsubscribeBlur?.();
    const unsubscribeFocus = navigation.addListener('focus', () => {
      unsubscribeFocus();
      if (!isGuest()) return;
      if (navigation.getState().index > 0) return navigation.dispatch(StackActions.pop());
      redirectOnFocus(visitor);
      navigateTo('ExploreStack');
    });
  });
  navigateTo('AuthNavigator');
}

/**
 * True for a guest, who is led to the sign-in: a member's screen then asks for nothing. Whoever signs in finds the screen
 * drawn anew; whoever doesn't is taken back to where they came from, from a tab's first screen to the first tab.
 */
export function redirectGuest(visitor: Visitor): boolean {
  if (visitor.userData.id_user) return false;
  // The screen below hears that it is covered only once this one stands: before that it would keep the back button. And
  // who signs out leaves all that they had open at once.
  setTimeout(() => {
    if (visitor.navigation?.isFocused() ?? true) redirectToSignIn(visitor);
    else redirectOnFocus(visitor);
  });
  return true;
}
