import { StackActions } from '@react-navigation/native';
import { Component, Fragment } from 'react';
import type { ComponentProps, ComponentType, ReactNode } from 'react';
import { useSelector } from 'react-redux';

import type { UserRecord } from '@/core/api/records/userRecord';
import type { RootState } from '@/core/store/rootReducer';
import { viewerId } from '@/core/store/viewerId';
import type { Id } from '@/core/util/read';

import { BegunForms } from './BegunForm';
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
  drawing: number;
  begunForms: Set<object>;
}

class ForViewer extends Component<ViewerProps, ViewerState> {
  static getDerivedStateFromProps({ idViewer }: ViewerProps, state: ViewerState): Partial<ViewerState> | null {
    if (idViewer === state.idViewer) return null;
    const isGoingOn = !state.idViewer && state.begunForms.size > 0;
    return { idViewer, drawing: isGoingOn ? state.drawing : state.drawing + 1 };
  }

  state: ViewerState = { idViewer: this.props.idViewer, drawing: 0, begunForms: new Set() };

  render() {
    return (
      <BegunForms value={this.state.begunForms}>
        <Fragment key={this.state.drawing}>{this.props.children}</Fragment>
      </BegunForms>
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
      <ForViewer idViewer={userData.id_user}>
        <Enhanced {...properties} />
      </ForViewer>
    );
  };
}

interface Visitor extends Pick<MemberScreenProps, 'userData' | 'navigateTo'> {
  navigation?: ScreenNavigation;
}

const isGuest = () => !viewerId();

/** A tab keeps its first screen, which then has to ask again. */
function leadWhenShown(visitor: Visitor): void {
  const stopWaiting = visitor.navigation?.addListener('focus', () => {
    stopWaiting?.();
    if (isGuest()) leadToSignIn(visitor);
  });
}

function leadToSignIn(visitor: Visitor): void {
  const { navigation, navigateTo } = visitor;
  const stopBlur = navigation?.addListener('blur', () => {
    stopBlur?.();
    const stopFocus = navigation.addListener('focus', () => {
      stopFocus();
      if (!isGuest()) return;
      if (navigation.getState().index > 0) return navigation.dispatch(StackActions.pop());
      leadWhenShown(visitor);
      navigateTo('ExploreStack');
    });
  });
  navigateTo('AuthNavigator');
}

/**
 * True for a guest, who is led to the sign-in: a member's screen then asks for nothing. Whoever signs in finds the screen
 * drawn anew; whoever doesn't is taken back to where they came from, from a tab's first screen to the first tab.
 */
export function leftAsGuest(visitor: Visitor): boolean {
  if (visitor.userData.id_user) return false;
  // The screen below hears that it is covered only once this one stands: before that it would keep the back button. And
  // who signs out leaves all that they had open at once.
  setTimeout(() => {
    if (visitor.navigation?.isFocused() ?? true) leadToSignIn(visitor);
    else leadWhenShown(visitor);
  });
  return true;
}
