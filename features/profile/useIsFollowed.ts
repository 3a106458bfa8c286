import { useSelector } from 'react-redux';

import type { ProfileDetail } from '@/core/api/records/profileDetail';
import type { RootState } from '@/core/store/rootReducer';

/** Whether the viewer follows this member, here or on any other screen. */
export const useIsFollowed = ({ id_user: id, followed_by_viewer: wasFollowed }: ProfileDetail): boolean =>
  useSelector(({ follows }: RootState) => follows[id]) ?? wasFollowed;
