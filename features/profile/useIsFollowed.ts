import { useSelector } from 'react-redux';

import type { ProfileDetail } from '@/core/api/records/profileDetail';
import type { RootState } from '@/core/store/rootReducer';

/**
 * Returns true if the viewer follows this member. Stays correct if the viewer follows or unfollows the member on another
 * screen.
 */
export const useIsFollowed = ({ id_user: id, followed_by_viewer: wasFollowed }: ProfileDetail): boolean =>
  useSelector(({ follows }: RootState) => follows[id]) ?? wasFollowed;
