import { sendRequest } from '@/core/api/sendRequest';
import { postLogCollab } from '@/core/api/endpoints/logs';
import type { ChatRoom } from '@/core/api/records/chatRecords';
import type { UserRecord } from '@/core/api/records/userRecord';
import type { Id } from '@/core/util/read';

import { NavigationService, resetAction } from '../navigationService';
import type { RouteName, RouteParams } from '../routeParams';
import { initiateRoom } from './chatRooms';

/** The screen that the member writes from: mostly its own properties. */
interface CallerScreen {
  userData: UserRecord;
  navigateTo: (route: 'AuthNavigator' | 'ChatRoomScreen', parameters?: RouteParams['ChatRoomScreen']) => void;
  /** Ends with the request, however that ends. */
  setLoading: (isLoading: boolean) => void;
}

interface Conversation {
  /** Stands in the field already; the member may change it. */
  template?: string;
  /** Takes the place of the plain step back from the room, which comes as it was when it opened. */
  onBack?: (room: ChatRoom) => void;
  /** Runs after each message that arrived, and when the room closes. */
  onRefresh?: () => unknown;
  /** Sent first, once, however often one taps. */
  beforeOpen?: () => Promise<unknown>;
}

const focusedScreen = () => {
  const { navigationRef } = NavigationService;
  return navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined;
};

/** The screen whose room is on its way. */
let pendingScreen: string | undefined;

/** Opens the chat with another member. Guests sign in first; without a room nothing opens, and the member was told why. */
export async function openConversation(opener: CallerScreen, idUser: Id, conversation: Conversation = {}): Promise<void> {
  const { userData, navigateTo, setLoading } = opener;
  const { template = '', onBack, onRefresh, beforeOpen } = conversation;
  const screen = focusedScreen();
  if (!userData.id_user) return navigateTo('AuthNavigator');
  if (screen && screen === pendingScreen) return;
  pendingScreen = screen;
  setLoading(true);
  await beforeOpen?.();
  const handle = await initiateRoom(userData, { id_user: idUser });
  if (pendingScreen === screen) pendingScreen = undefined;
  setLoading(false);
  // Whoever went on to another screen meanwhile isn't taken away from it.
  if (!handle || focusedScreen() !== screen) return;
  const back = onBack && { navigateBackCallback: () => onBack(handle.room) };
  navigateTo('ChatRoomScreen', { ...handle, template, onRefresh, ...back });
}

const COLLAB_JOIN_TEMPLATE = 'Hai, saya ingin collab dengan anda ';

/** Asks to join a collaboration: a chat with its author, who finds the member among the project's requests. */
export const joinCollaboration = (opener: CallerScreen, project: { id_ads: Id; id_user: Id }): Promise<void> =>
  openConversation(opener, project.id_user, {
    template: COLLAB_JOIN_TEMPLATE,
    // A refused log stops nobody from writing.
    beforeOpen: () => sendRequest(postLogCollab, { id_user: opener.userData.id_user ?? '', id_ads: project.id_ads }),
  });

/** From a room to the chat list, and from there to where that was opened. */
export const backToChats = (navigation: Parameters<typeof resetAction>[0], fromScreen: RouteName): void =>
  resetAction(navigation, 1, [{ name: 'ChatScreen', params: { fromScreen } }], fromScreen);
