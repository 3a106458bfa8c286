import type { UserRecord } from '@/core/api/records/userRecord';

/** The types of chat messages that are shown as a notice instead of a speech bubble. */
export const CHAT_EVENT = {
  /** The notice contains only the text of the message. */
  VL_STATIC_GROUP_EVENT: 'vl_static_group_event',
  /** The notice begins with the sender's name, for example "Ana mengundang Budi" (Ana invites Budi). */
  VL_GROUP_EVENT: 'vl_group_event',
} as const;
export type ChatEvent = (typeof CHAT_EVENT)[keyof typeof CHAT_EVENT];

export const Configs = {
  /** The maximum number of members in a group, including the member who created it. */
  MAX_GROUP_MEMBER: 20,
  /** The number of members that the group's screen shows at first. A button shows the others. */
  DEFAULT_DISPLAYED_MEMBER: 5,
} as const;

export const MESSAGE_POP_UP = {
  EXIT_WARNING: {
    title: 'Buat Group Chat',
    content: 'Pembuatan group chat baru kamu belum selesai. Lanjutkan buat group chat?',
  },
  CHANGE_ADMIN: {
    title: 'Ganti Admin Group',
    content: 'Kamu harus memilih admin lainnya untuk dapat meninggalkan grup ini',
    confirmLabel: 'Pilih Admin',
    cancelLabel: 'Batalkan',
  },
  REMOVE_USER: ({ full_name }: Pick<UserRecord, 'full_name'>) => ({
    title: 'Keluarkan Member',
    content: `Kamu memilih ${full_name} untuk dikeluarkan dari group ini?`,
    confirmLabel: 'Keluarkan Member',
    cancelLabel: 'Batalkan',
  }),
} as const;
