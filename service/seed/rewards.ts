import type { Fields, Id } from '@/core/util/read';

import { dateText, dateTimeText, inDays } from './dates';
import { mediaFile } from './media';
import type { Seed } from './seed';

/** Something a member holds in the points programme's gift box. */
export interface Gift {
  type: 'lucky_box' | 'gift_box' | 'reward';
  id_user: Id;
  id_reward: number;
  id_reward_claimed: Id;
  reward_name: string;
  image: string;
  point: number;
  additional_data: Fields;
}

export interface Points {
  total_point: number;
  /** Days of the current strip that are checked in. */
  days: number;
  last_checkin: string;
}

export const LUCKY_BOX = 14;

export const PRIZES = [
  { id_reward: 11, reward_name: '15 Poin', point: 15 },
  { id_reward: 12, reward_name: '25 Poin', point: 25 },
  { id_reward: 13, reward_name: '50 Poin', point: 50 },
  { id_reward: 9, reward_name: 'Voucher Velumo Connect', point: 0 },
];

export const luckyBox = (id_user: Id, id_reward_claimed: Id): Gift => ({
  type: 'lucky_box',
  id_user,
  id_reward: LUCKY_BOX,
  id_reward_claimed,
  reward_name: 'Lucky Box',
  image: mediaFile('rewards', 0, 'Lucky Box'),
  point: 0,
  additional_data: {},
});

export const seedRewards = (): Seed => ({ gifts: [luckyBox('812', '701'), luckyBox('813', '702')] });

export const REWARDS = ([
  ['Mikrofon kondensor', 1200, 3, 'Untuk rekaman rumahan yang jernih.'],
  ['Set senar gitar', 150, 40, 'Tiga set senar, cukup untuk satu tur.'],
  ['Kaos Velumo', 300, 12, 'Katun tebal, tersedia S sampai XXL.'],
  ['Headphone studio', 900, 0, 'Tertutup dan nyaman untuk mixing lama.'],
  ['Sesi mentoring produser', 600, 5, 'Satu jam panggilan video dengan Dimas Wicaksono.'],
] as const).map(([reward_name, total_point, available_stock, description], index) => ({
  id_reward: 21 + index,
  reward_name,
  total_point,
  available_stock,
  image: mediaFile('rewards', index, reward_name),
  description,
}));

export const MISSION_CATEGORIES = ([
  ['daily', 'Misi Harian', 'Selesaikan setiap hari, poinnya cepat terkumpul.'],
  ['daily', 'Sapa Komunitas', 'Bertemu satu orang baru setiap hari.'],
  ['special', 'Lengkapi Profilmu', 'Profil lengkap lebih mudah ditemukan.'],
  ['special', 'Dukung Musisi Lokal', 'Dengarkan, sukai dan bagikan karya mereka.'],
] as const).map(([category, name, description], index) => ({
  id_mission_category: 31 + index,
  category,
  name,
  description,
  image: mediaFile('missions', index, name),
}));

/** What a mission counts, and where it is done. */
export const MISSIONS = ([
  [31, 'Tulis satu post', 'posts', 1, 10, 'Tulis post', 'topic/10'],
  [31, 'Sukai 5 post', 'likes', 5, 10, 'Buka timeline', 'topic/10'],
  [31, 'Tulis 2 komentar', 'comments', 2, 15, 'Buka timeline', 'topic/10'],
  [32, 'Ikuti 5 musisi', 'follows', 5, 15, 'Cari teman', 'find_friend'],
  [33, 'Unggah satu lagu', 'songs', 1, 50, 'Unggah lagu', 'song'],
  [33, 'Lengkapi bio', 'bio', 1, 25, 'Ubah profil', 'edit_profile'],
  [34, 'Ajak 3 teman', 'invited', 3, 100, 'Ajak teman', 'invite'],
] as const).map(([id_mission_category, mission_name, counts, quantity, total_point, action_label, link], index) => ({
  id_mission: 41 + index,
  id_mission_category,
  mission_name,
  counts,
  quantity,
  total_point,
  action_label,
  link,
}));

export const programmeEnd = (): string => dateTimeText(inDays(40));
export const today = (): string => dateText(new Date());

export const seedPoints = (ids: readonly Id[]): Map<Id, Points> =>
  new Map(ids.map((id, index) => [id, { total_point: 40 + ((index * 137) % 900), days: index % 7, last_checkin: dateText(inDays(-1)) }]));
