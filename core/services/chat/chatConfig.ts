import { StyleSheet } from 'react-native';

import type { UserRecord } from '@/core/api/records/userRecord';
import { GREY, GREY_CHAT, GREY_LABEL, REDDISH, WHITE } from '@/core/util/colors';
import { FONT_SIZE, WP1, WP100, WP2, WP3, WP4, WP5, WP50 } from '@/core/util/sizes';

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

/** What the chat screens and their member pickers have in common. */
export const styles = StyleSheet.create({
  wrapper: { flex: 1, backgroundColor: WHITE },
  container: { flexGrow: 1, paddingHorizontal: WP5, paddingBottom: WP5 },
  loader: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  headerSearch: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: WP4, paddingVertical: WP2 },
  headerSearchInput: { flex: 1, paddingHorizontal: WP3, paddingVertical: WP2, borderRadius: WP2, backgroundColor: GREY_CHAT },
  backButton: { paddingRight: WP4, paddingVertical: WP2 },
  cancel: { paddingLeft: WP4, paddingVertical: WP2 },
  clearText: { padding: WP1 },
  label: { paddingHorizontal: WP5, paddingVertical: WP3, fontSize: FONT_SIZE.mini, color: GREY_LABEL },
  inputWrapper: { flexDirection: 'row', alignItems: 'flex-end', padding: WP3, backgroundColor: WHITE },
  input: { flex: 1, padding: WP3, borderRadius: WP5, fontSize: FONT_SIZE.mini, color: GREY, backgroundColor: GREY_CHAT },
  tabs: { flexDirection: 'row', width: WP100 },
  tab: { width: WP50, alignItems: 'center', paddingVertical: WP3 },
  indicator: { height: 2, backgroundColor: REDDISH },
});
