import { appStore } from './store';

/**
 * Returns the id of the signed-in member, or `undefined` for a guest. Compare the ids before and after a request, because the
 * member may have signed out in the meantime, or another member may have signed in.
 */
export const viewerId = () => appStore.getState().auth.user.id_user;
