import { appStore } from './store';

/** Who is signed in right now; empty for a guest. A request may end after its member has gone. */
export const viewerId = () => appStore.getState().auth.user.id_user;
