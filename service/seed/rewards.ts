import type { Fields, Id } from '@/core/util/read';

import { dateTimeText, inDays, dateText } from './dates';
import { seedId } from './ids';
import { mediaFile } from './media';
import { seedMember } from './member';
import { createJourney } from './portfolio';
import type { Seed } from './seed';

/** An item in a member's gift box. The gift box belongs to the points programme. */
export interface Gift {
  type: 'lucky_box' | 'gift_box' | 'reward';
  id_user: Id;
  id_reward: number;
  id_reward_claimed: Id;
  reward_name: string;
  image: string;
  point: number;
  additional_data: Fields;
  /** The content of a lucky box. It is chosen when the member wins the box, not when the box is opened. */
  prize?: Prize;
}

export interface Points {
  total_point: number;
  /** How many of the current series of seven check-ins are done. Skipped days don't reset this number. */
  days: number;
  last_checkin: string;
}

const LUCKY_BOX = 14;

const shirt = { id_reward: 23, reward_name: 'Kaos Velumo', point: 300 };

/** The possible prizes in a lucky box. The shirt is also one of the `REWARDS`, which members can buy with their points. */
export const PRIZES = [
  { id_reward: 11, reward_name: '15 Poin', point: 15 },
  { id_reward: 12, reward_name: '25 Poin', point: 25 },
  { id_reward: 13, reward_name: '50 Poin', point: 50 },
  { id_reward: 9, reward_name: 'Voucher Velumo Connect', point: 0 },
  shirt,
];

type Prize = (typeof PRIZES)[number];

export const luckyBox = (id_user: Id, id_reward_claimed: Id, prize: Prize): Gift => ({
  type: 'lucky_box',
  id_user,
  id_reward: LUCKY_BOX,
  id_reward_claimed,
  reward_name: 'Lucky Box',
  image: mediaFile('rewards', 0, 'Lucky Box'),
  point: 0,
  additional_data: {},
  prize,
});

interface Reward {
  reward_name: string;
  total_point: number;
  available_stock: number;
  description: string;
  /** The number of days from the start of the programme to the end of this offer. Default: `PROGRAMME_DAYS`. */
  days?: number;
  /** The ids of the missions that members have to complete before they can claim this reward. */
  targets?: readonly number[];
}

const VIDEO_MISSION = 60;

export const REWARDS = (
  [
    {
      reward_name: 'Mikrofon kondensor',
      total_point: 1200,
      available_stock: 3,
      description: 'Untuk rekaman rumahan yang jernih.',
      targets: [45, 46],
    },
    {
      reward_name: 'Set senar gitar',
      total_point: 150,
      available_stock: 40,
      description: 'Tiga set senar, cukup untuk satu tur.',
      days: 0,
    },
    { reward_name: 'Kaos Velumo', total_point: 300, available_stock: 12, description: 'Katun tebal, tersedia S sampai XXL.' },
    {
      reward_name: 'Headphone studio',
      total_point: 900,
      available_stock: 0,
      description: 'Closed-back, nyaman dipakai mixing berjam-jam.',
      targets: [45, 46],
    },
    {
      reward_name: 'Sesi mentoring produser',
      total_point: 600,
      available_stock: 5,
      description: 'Video call satu jam bareng Dimas Wicaksono.',
      targets: [VIDEO_MISSION],
    },
  ] satisfies Reward[]
).map((reward: Reward, index) => ({
  id_reward: 21 + index,
  ...reward,
  image: mediaFile('rewards', index, reward.reward_name),
}));

export const giftOf = (
  id_user: Id,
  id_reward_claimed: Id,
  { id_reward, reward_name, image, total_point: point }: (typeof REWARDS)[number],
): Gift => ({
  type: 'reward',
  id_user,
  id_reward,
  id_reward_claimed,
  reward_name,
  image,
  point,
  additional_data: {},
});

export const MISSION_CATEGORIES = (
  [
    ['daily', 'Misi Harian', 'Selesaikan setiap hari, poinnya cepat terkumpul.', 1],
    ['daily', 'Sapa Komunitas', 'Kenalan dengan musisi baru, yuk.', 3],
    ['special', 'Lengkapi Profilmu', 'Profil lengkap lebih mudah ditemukan.', 40],
    ['special', 'Dukung Musisi Lokal', 'Dengarkan, sukai dan bagikan karya mereka.', 12],
  ] as const
).map(([category, name, description, days], index) => ({
  id_mission_category: 31 + index,
  category,
  name,
  description,
  days,
  image: mediaFile('mission-tiles', index, name),
  banner: mediaFile('missions', index, name),
}));

/**
 * For the names of the values, see the parameters of `map` below. To complete a mission, a member has to do the action in
 * `counts` as often as `quantity` says. `link` opens the screen for this action.
 */
const missions = (
  [
    [31, 'Tulis satu post', 'posts', 1, 10, 'Tulis post', 'topic/10'],
    [31, 'Sukai 5 post', 'likes', 5, 10, 'Buka Feed', 'topic/10'],
    [31, 'Tulis 2 komentar', 'comments', 2, 15, 'Buka Feed', 'topic/10'],
    [32, 'Ikuti 5 musisi', 'follows', 5, 15, 'Cari teman', 'find_friend'],
    [33, 'Upload satu lagu', 'songs', 1, 50, 'Upload lagu', 'song'],
    [33, 'Lengkapi bio', 'bio', 1, 25, 'Edit Profile', 'edit_profile'],
    [34, 'Ajak 3 teman', 'invited', 3, 100, 'Ajak teman', 'invite'],
  ] as const
).map(([id_mission_category, mission_name, counts, quantity, total_point, action_label, link], index) => ({
  id_mission: 41 + index,
  id_mission_category,
  mission_name,
  counts,
  quantity,
  total_point,
  action_label,
  link,
}));

export const MISSIONS = [
  ...missions,
  // This mission only appears as the condition of a reward. It belongs to no category.
  {
    id_mission: VIDEO_MISSION,
    id_mission_category: 0,
    mission_name: 'Buat video kreatif',
    counts: 'videos',
    quantity: 1,
    total_point: 0,
    action_label: 'Lihat caranya',
    link: 'video_creative',
  },
] as const;

/** The duration of the points programme. */
export const PROGRAMME_DAYS = 40;

export const seedPoints = (ids: readonly Id[]): Map<Id, Points> =>
  new Map(
    ids.map((id, index) => [
      id,
      { total_point: 40 + ((index * 137) % 900), days: index % 7, last_checkin: dateText(inDays(-1)) },
    ]),
  );

const [BOX_DAY, SAVER, LEGEND] = [0, 1, 2].map((index) => seedId('rewardRecords', index)) as [Id, Id, Id];

/** Creates a song or video of the member `SAVER`. It is so old that it comes last in all lists. */
const createWork = (index: number, type: string, title: string, url: string) =>
  createJourney({
    id_journey: seedId('rewardRecords', 100 + index),
    id_user: SAVER,
    type,
    title,
    created_at: dateTimeText(inDays(-900)),
    additional_data:
      type === 'song'
        ? {
            in_app_player: 1,
            url_song: url,
            source_from: 'others',
            cover_image: mediaFile('covers', index),
            artist_name: 'Wira Atmaja',
            year: '2024',
          }
        : { url_video: url },
  });

const prizeNamed = (name: string): Prize => PRIZES.find(({ reward_name }) => reward_name === name) ?? shirt;

export const seedRewards = (): Seed => ({
  members: [
    seedMember([BOX_DAY, 'Laksmi Hapsari', 'f', 'Harpist', 'Freelance', 'Bogor', 'Classical,Folk', 'Harpa kecil, tas besar.'], {
      about: 'lucky box day',
    }),
    seedMember([SAVER, 'Wira Atmaja', 'm', 'Trombonist', 'Freelance', 'Surabaya', 'Ska', 'Meniup trombon, menabung poin.'], {
      about: 'points to spend',
    }),
    seedMember(
      [LEGEND, 'Ratna Kencana', 'f', 'Music Teacher', 'Freelance', 'Malang', 'Gospel', 'Mengajak seluruh kelas ke Velumo.'],
      {
        about: 'star legend',
        invited: [
          '813',
          '814',
          '816',
          '817',
          '818',
          '819',
          '821',
          '822',
          '823',
          '824',
          '826',
          '827',
          '828',
          '830',
          '831',
          '832',
          '834',
          '835',
          '836',
          '837',
        ],
      },
    ),
  ],
  journeys: [
    createWork(0, 'song', 'Tabungan Nada', mediaFile('songs', 0)),
    createWork(1, 'video', 'Trombon di teras', 'https://www.youtube.com/watch?v=VlmMember00'),
  ],
  points: new Map([
    [BOX_DAY, { total_point: 70, days: 6, last_checkin: dateText(inDays(-1)) }],
    [SAVER, { total_point: 1500, days: 2, last_checkin: dateText(inDays(-1)) }],
  ]),
  gifts: [
    luckyBox('812', '701', prizeNamed('25 Poin')),
    luckyBox('812', '703', prizeNamed('Voucher Velumo Connect')),
    luckyBox('812', '704', shirt),
    luckyBox('813', '702', prizeNamed('15 Poin')),
    ...REWARDS.filter(({ id_reward }) => id_reward === shirt.id_reward).flatMap((reward) =>
      ['816', '822'].map((id, index) => giftOf(id, String(705 + index), reward)),
    ),
  ],
});
