import { StackActions } from '@react-navigation/native';
import type { NavigationAction } from '@react-navigation/native';

import { postLogCollab } from '@/core/api/endpoints/logs';
import type { ChatRoom } from '@/core/api/records/chatRecords';
import type { UserRecord } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import type { Id } from '@/core/util/read';

import { alertMessage } from '../alerts/alertMessage';
import { NavigationService } from '../navigationService';
import type { RouteName, RouteParams } from '../routeParams';

import { initQiscus } from './chat';

/** The screen from which the chat is opened. Screens usually pass `this.props`. */
interface CallerScreen {
  userData: UserRecord;
  navigateTo: (route: 'AuthNavigator' | 'ChatRoomScreen', parameters?: RouteParams['ChatRoomScreen']) => void;
  /** Called with true before the chat room is loaded, and with false afterwards, even if loading has failed. */
  setLoading: (isLoading: boolean) => void;
}

interface Conversation {
  /** The text that the message field contains when the chat opens. The member can change it. */
  template?: string;
  /** Replaces the action of the chat room's back button. `room.comments` are the messages from before the chat was opened. */
  onBack?: (room: ChatRoom) => void;
  /** Called after each message that the member has sent, and when the chat room is closed. */
  onRefresh?: () => unknown;
  /** A request that is sent before the room opens. */
  beforeOpen?: () => Promise<unknown>;
}

const focusedScreen = () => {
  const { navigationRef } = NavigationService;
  return navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined;
};

/**
 * Opens the chat with another member. Guests have to sign in first. If the room can't be opened, the member sees a dialog
 * and stays on the current screen.
 */
export async function openConversation(opener: CallerScreen, idUser: Id, conversation: Conversation = {}): Promise<void> {
  const { userData, navigateTo, setLoading } = opener;
  const { template, onBack, onRefresh, beforeOpen } = conversation;
  const screen = focusedScreen();
  if (!userData.id_user) return navigateTo('AuthNavigator');
  setLoading(true);
  try {
    await beforeOpen?.();
    const client = await initQiscus(userData);
    const room = await client.openRoom(idUser);
    // Don't navigate if the member has already opened another screen.
    if (focusedScreen() === screen)
      navigateTo('ChatRoomScreen', { room, template, onRefresh, navigateBackCallback: onBack && (() => onBack(room)) });
  } catch {
    alertMessage();
  }
  setLoading(false);
}

const COLLAB_JOIN_TEMPLATE = 'Hai, saya ingin collab dengan anda ';

/** Adds the member to the people who want to join a project, and opens a chat with the project's author. */
export const joinCollaboration = (opener: CallerScreen, project: { id_ads: Id; id_user: Id }): Promise<void> =>
  openConversation(opener, project.id_user, {
    template: COLLAB_JOIN_TEMPLATE,
    // Tells the service that the member wants to join. The chat opens even if this fails.
    beforeOpen: () => sendRequest(postLogCollab, { id_user: opener.userData.id_user ?? '', id_ads: project.id_ads }),
  });

/** Goes back from a chat room to the chat list. The screens below the list stay open, so that the member keeps their place. */
export const backToChats = (navigation: { dispatch: (action: NavigationAction) => void }, fromScreen: RouteName): void =>
  navigation.dispatch(StackActions.popTo('ChatScreen', { fromScreen }));
