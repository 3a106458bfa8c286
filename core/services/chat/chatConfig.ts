import type { UserRecord } from '@/core/api/records/userRecord';

export const CHAT_EVENT = {
  /** Its text stands alone, as a notice in the middle. */
  VL_STATIC_GROUP_EVENT: 'vl_static_group_event',
  /** Its text follows the sender's name. */
  VL_GROUP_EVENT: 'vl_group_event',
} as const;
export type ChatEvent = (typeof CHAT_EVENT)[keyof typeof CHAT_EVENT];

export const Configs = {
  /** Members of a group, the one who made it included. */
  MAX_GROUP_MEMBER: 20,
  /** Shown until the member asks for all. */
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
