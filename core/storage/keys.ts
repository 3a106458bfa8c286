// All keys under which the app stores data on the device. Never change their values, because installed apps already use
// them.

export const KEY_USER_ID = '@velumo:user:id';
export const KEY_USER_CACHE = '@velumo:user:cache';
export const KEY_USER_LAST_SKIPPED_STEP = '@velumo:user:lastSkippedStep';
export const KEY_COACHMARK_LEVEL = '@velumo:coachmarkLevel';
/** Not a key of the key-value store, but the beginning of a file name. The member's id follows. */
export const KEY_CHAT_ROOM_LIST = '@velumo:chatRoomList';
/** The full key also contains the room's id and the member's id. */
export const KEY_CHAT_COMMENT_LAST_ID = '@velumo:chatCommentLastId';
/** The full key also contains the day as "DD/MM/YYYY" and the banner's id. */
export const KEY_BANNER_POPUP = '@velumo:popupbanner';
export const KEY_LAST_TIME_BANNER_POPUP = '@velumo:lasttimepopupbanner';
export const KEY_RECENT_SEARCH = '@velumo:recent:search';
export const KEY_REGISTRATION_DATA = '@velumo:user:registration:v3';
/** A post that the member was writing when they left the app or opened another screen. */
export const KEY_POST_DRAFT = '@velumo:postDraft';
/** The unsent text of a chat. The full key also contains the room's id. */
export const KEY_UNSENT_CHAT_TEXT = '@velumo:unsentChatText';
export const KEY_FORGOT_PASSWROD_EMAIL = '@velumo:forgot:passwrod:email';
export const KEY_EXPLORE = '@velumo:cache:explore';
export const KEY_COLLAB_LV1 = '@velumo:cache:collablv1';
export const KEY_NOTIFICATION_FLAG = '@velumo:cache:notifcationFlag';
export const KEY_REVIEW = '@velumo:review';
export const KEY_LAST_TIME_REVIEW = '@velumo:reviewlasttime';
export const KEY_NOTIF_MAPPING = '@velumo:notificationMapping';
export const KEY_SHOW_MODAL_ONBOARDING_1000ZIDAROZ = '@velumo:showModalOnboarding1000Zidaroz';
export const KEY_UNREAD_MESSAGE_COUNT = 'unreadMessageCount';
/** The ids of the latest tapped notifications, one on each line. */
export const KEY_PUSH_TAPS = '@velumo:push:taps';
