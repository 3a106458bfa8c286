import type { ChatRoom } from '@/core/api/records/chatRecords';
import type { FollowEntry } from '@/core/api/records/followEntry';
import type { MemberAccount } from '@/core/api/records/memberAccount';

import type { RouteName } from '../routeParams';

import type { LinkParameters } from './linkParameters';

interface ChatRoomParams {
  room?: ChatRoom;
  /** The text that the message field contains when the chat opens, for example a greeting. */
  template?: string;
  /** Needed for the badge next to the other member's name. */
  accountType?: MemberAccount;
  /** Reloads the previous screen. Called after each message that the member has sent, and when the chat room is closed. */
  onRefresh?: () => unknown;
  /** Called with the room when its messages are marked as read. */
  onUpdateRoom?: (room: ChatRoom) => void;
  /** Replaces the default action of the back button. */
  navigateBackCallback?: () => void;
}

interface GroupParams {
  room?: ChatRoom;
  /** Called after each change of the group. */
  onUpdate?: () => unknown;
  /** True to hide the current members on the screen for adding members (`AddMemberGroupChatScreen`). */
  editing?: boolean;
}

interface MemberPickerParams {
  selectedUser?: readonly FollowEntry[];
  /** Called with the new selection. Without `onChange`, the screen continues to the form for a new group. */
  onChange?: (selectedUser: readonly FollowEntry[]) => unknown;
  /** True if people are added to an existing group. The screen then hides the group's current members (`selectedUser`). */
  editing?: boolean;
}

interface AdminPickerParams {
  room?: ChatRoom;
  /** All members of the group except the signed-in member. */
  members?: readonly FollowEntry[];
  /** Called after the new admins were saved. */
  onSubmitCallback?: () => unknown;
}

/** If a route has `fromScreen`, this is the screen from which the chat list was opened. */
export interface ChatRoutes {
  ChatScreen: { fromScreen?: RouteName } | undefined;
  ChatRoomScreen: ChatRoomParams;
  GroupDetailScreen: GroupParams;
  NewGroupChatScreen: { members?: readonly FollowEntry[] };
  ContactScreen: { fromScreen?: RouteName; onRefresh?: () => unknown } | undefined;
  AddMemberGroupChatScreen: MemberPickerParams | undefined;
  ChooseAdminGroup: AdminPickerParams;
}

export const chatLinks: LinkParameters<ChatRoutes> = {
  ChatScreen: {},
  ChatRoomScreen: {},
  GroupDetailScreen: {},
  NewGroupChatScreen: {},
  ContactScreen: {},
  AddMemberGroupChatScreen: {},
  ChooseAdminGroup: {},
};
