import type { ChatComment, ChatRoom } from '@/core/api/records/chatRecords';
import type { FollowEntry } from '@/core/api/records/followEntry';
import type { MemberAccount } from '@/core/api/records/memberAccount';

import type { ChatRoomHandle } from '../chat/chatRooms';
import type { RouteName } from '../routeParams';
import type { LinkParameters } from './linkParameters';
import { oneOf } from './oneOf';

interface ChatRoomParams extends Partial<ChatRoomHandle> {
  /** The cached ones, newest first. */
  comments?: readonly ChatComment[];
  /** What the badge beside the other member's name needs. */
  accountType?: MemberAccount;
  /** Runs after each message that arrived, and when the room closes. */
  onRefresh?: () => unknown;
  /** Runs after each change of the comments. */
  onUpdateRoom?: (room: ChatRoom) => void;
  /** In place of the plain way back. */
  navigateBackCallback?: () => void;
}

interface GroupParams {
  room?: ChatRoom;
  /** Runs after each change of the group. */
  onUpdate?: () => unknown;
  /** Members may be added. */
  editing?: boolean;
}

interface MemberPickerParams {
  selectedUser?: readonly FollowEntry[];
  /** Takes the new choice; without it the picker leads on to the form of a new group. */
  onChange?: (selectedUser: readonly FollowEntry[]) => unknown;
  /** Who is in the group already isn't listed. */
  editing?: boolean;
}

interface AdminPickerParams {
  room?: ChatRoom;
  /** All but the viewer, as in `selectedUser`. */
  members?: readonly FollowEntry[];
  /** The admins. */
  selectedUser?: readonly FollowEntry[];
  /** Runs once the new admins are set. */
  onSubmitCallback?: () => unknown;
}

/** `fromScreen` is what the chat list was opened from. */
export interface MessagingRoutes {
  ChatScreen: { fromScreen?: RouteName } | undefined;
  ChatRoomScreen: ChatRoomParams;
  GroupDetailScreen: GroupParams;
  NewGroupChatScreen: { members?: readonly FollowEntry[] };
  ContactScreen: { fromScreen?: RouteName; onRefresh?: () => unknown } | undefined;
  AddMemberGroupChatScreen: MemberPickerParams | undefined;
  ChooseAdminGroup: AdminPickerParams;
  /** With `review` the member is asked for a review of the app. */
  NotificationScreen: { defaultTab?: 'updates' | 'activities'; review?: boolean } | undefined;
}

export const messagingLinks: LinkParameters<MessagingRoutes> = {
  ChatScreen: {},
  ChatRoomScreen: {},
  GroupDetailScreen: {},
  NewGroupChatScreen: {},
  ContactScreen: {},
  AddMemberGroupChatScreen: {},
  ChooseAdminGroup: {},
  NotificationScreen: { defaultTab: oneOf('updates', 'activities') },
};
