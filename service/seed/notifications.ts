import type { Id } from '@/core/util/read';

import { dateTimeText, inHours } from './dates';
import { seedId } from './ids';
import { mediaUrl } from './media';
import { seedMember } from './member';
import type { Seed } from './seed';

export interface Notification {
  id_notif: Id;
  /** The recipient. */
  id_user: Id;
  /** The member who caused the notification. Empty if it comes from Velumo itself. */
  id_sender: Id;
  /** Plain text if `activity` is set, otherwise HTML. */
  content: string;
  url_mobile: string;
  url: string;
  related_to: string;
  id_related_to: Id;
  status: string;
  created_at: string;
  /** Another picture for this notification. By default, the sender's own picture is shown. */
  profile_picture?: string;
  /** The members who have visited the recipient's profile. Only set for notifications about such visits. */
  visitors?: Id[];
  /** Only set for activities. These are notifications about a listing that the member has joined or created. */
  activity?: { category: 'Joined' | 'Created'; id_ads: Id; label_status: string };
}

type Row = [
  recipient: Id,
  sender: Id,
  content: string,
  url: string,
  hours: number,
  isRead?: boolean,
  more?: Partial<Notification>,
];

const UPDATES: Row[] = [
  ['812', '813', '<b>Ayu Larasati</b> menyukai postinganmu', 'timeline/9046', 0.5],
  ['812', '12', '<b>Budi</b> mulai mengikutimu', 'profile/12', 3],
  ['812', '', 'Tiga orang mengunjungi profilmu minggu ini', 'visited_profile/40003', 20, true],
  ['812', '', 'Paket premium lebih hemat sampai akhir tahun', 'membership/notification', 30, true],
  ['813', '814', '<b>Dimas Wicaksono</b> mengomentari postinganmu', 'timeline/9002', 2],
  ['814', '812', '<b>Raka Pratama</b> mulai mengikutimu', 'profile/812', 7],
  ['812', '', 'Project-mu punya peminat baru, lihat di aktivitasmu', '', 50, false, { url_mobile: 'notification_activity' }],
  [
    '812',
    '',
    'Baca dulu <a href="https://majalahnada.example.com/panduan-komunitas">panduan komunitas</a> kita',
    'https://majalahnada.example.com/panduan-komunitas',
    70,
    false,
    { url_mobile: 'external_link', profile_picture: mediaUrl('portraits/bands/tim-velumo.jpg') },
  ],
  ['812', '', 'Ruang karaoke segera dibuka', 'karaoke/1', 90, true, { url_mobile: 'karaoke' }],
];

/** The ids of the members who visited a profile. Each key is the `url` of a notification about such visits. */
const VISITORS: Record<string, Id[] | undefined> = { 'visited_profile/40003': ['816', '12', '814'] };

export const PAGE_IN_REVIEW = 'Artist Page-mu sedang kami tinjau';

type Activity = [recipient: Id, category: 'Joined' | 'Created', url: string, content: string, label: string, hours: number];

const MAKER = seedId('noticeRecords', 0);

const ACTIVITIES: Activity[] = [
  ['812', 'Created', 'collaboration/2201', 'Project kolaborasimu sudah tayang', 'Aktif', 2],
  ['812', 'Joined', 'submission/2402', 'Pendaftaran audition-mu kami terima', 'Terdaftar', 26],
  ['812', 'Joined', 'session/2707', 'Terima kasih sudah mengikuti sesi ini', 'Selesai', 300],
  ['813', 'Created', 'collaboration/2205', 'Project kolaborasimu sudah tayang', 'Aktif', 90],
  ['813', 'Joined', 'submission/2401', 'Selamat, kamu terpilih!', 'Terpilih', 5],
  ['812', 'Joined', 'submission/2407', 'Selamat, kamu terpilih!', 'Terpilih', 120],
  ['812', 'Created', 'band/2101', PAGE_IN_REVIEW, 'Ditinjau', 200],
  [MAKER, 'Created', 'collaboration/2204', 'Project kolaborasimu sudah tayang', 'Aktif', 60],
];

export function seedNotifications(): Seed {
  const updates = UPDATES.map(([id_user, id_sender, content, url, hours, isRead, more], index) => ({
    id_notif: seedId('updates', index),
    id_user,
    id_sender,
    content,
    url_mobile: 'internal_link',
    url,
    related_to: url.startsWith('timeline') ? 'id_timeline' : '',
    id_related_to: url.split('/')[1] ?? '',
    status: isRead ? 'read' : 'unread',
    created_at: dateTimeText(inHours(-hours)),
    visitors: VISITORS[url],
    ...more,
  }));
  const activities = ACTIVITIES.map(([id_user, category, url, content, label_status, hours], index) => {
    const id_ads = url.split('/')[1] ?? '';
    return {
      id_notif: seedId('activities', index),
      id_user,
      id_sender: '',
      content,
      url_mobile: 'internal_link',
      url,
      related_to: 'id_ads',
      id_related_to: id_ads,
      status: index % 2 ? 'read' : 'unread',
      created_at: dateTimeText(inHours(-hours)),
      activity: { category, id_ads, label_status },
    };
  });
  const maker = seedMember(
    [MAKER, 'Wisnu Aditama', 'm', 'Composer', 'Freelance', 'Bandung', 'Jazz,Folk', 'Lebih sering mengajak daripada diajak.'],
    {
      about: 'only created activities',
    },
  );
  return { members: [maker], notifications: [...updates, ...activities] };
}
