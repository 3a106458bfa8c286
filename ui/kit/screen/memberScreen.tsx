import type { ComponentProps, ComponentType } from 'react';
import { useSelector } from 'react-redux';

import type { SignedInMember, UserRecord } from '@/core/api/records/userRecord';
import type { RootState } from '@/core/store/rootReducer';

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

/** The props that the caller of a wrapped screen still has to pass. Most screens have none. */
type Remaining<P, D> = Omit<P, keyof MemberScreenProps | keyof NavigatorProps | keyof D> & NavigatorProps;

/**
 * Wraps a screen whose content depends on the signed-in member. When somebody signs in or out, the screen is mounted again,
 * because its data was loaded for somebody else. So use `memberOnlyScreen` for forms. Otherwise, a guest would lose their
 * input when they sign in.
 */
export function memberScreen<P extends MemberScreenProps, D extends Partial<P> = object>(
  Screen: ComponentType<P>,
  mapParams?: RouteParamMapper<D>,
): ComponentType<Remaining<P, D>> {
  const Enhanced = _enhancedNavigation<P, D>(Screen, mapParams);
  return function MemberScreen(ownProps) {
    const userData = useSelector(({ auth }: RootState) => auth.user);
    // `ownProps` and `userData` together contain all props that `Enhanced` declares. The cast is needed because TypeScript
    // can't check this for the generic type `P`.
    const properties = { ...ownProps, userData } as unknown as ComponentProps<typeof Enhanced>;
    return <Enhanced key={userData.id_user} {...properties} />;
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
