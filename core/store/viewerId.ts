import { appStore } from './store';

/**
 * Returns the id of the signed-in member, or `undefined` for a guest. Compare it before and after a request, because the
 * member may have changed meanwhile.
 */
export const viewerId = () => appStore.getState().auth.user.id_user;
