/*
 * Runs two separate reward systems on the shared state. Points come from missions, check-ins and
 * lucky boxes, are stored for each member and are spent on rewards. Stars are counted anew from
 * posts, works and invited friends, and are never spent; they only decide which star rewards a
 * member may claim. The list of gifts also serves as the record of who has a reward and how much
 * stock is gone, while claims of star rewards are kept in a set of their own.
 */
import { randomInt } from 'node:crypto';

import { success, ApiError } from '../api';
import type { ApiRequest, Handlers } from '../api';
import { serializeMission, awardMissionPoints } from '../missions';
import { dateTimeText, dateText } from '../seed/dates';
import { mediaFile } from '../seed/media';
import { giftOf, luckyBox, MISSIONS, MISSION_CATEGORIES, PRIZES, PROGRAMME_DAYS, REWARDS } from '../seed/rewards';
import type { Points } from '../seed/rewards';
import { createVoucher } from '../seed/vouchers';
import { findMember, memberOf, peopleRows } from '../serializers/person';
import type { Member, State } from '../state';

/**
 * Returns the stored object and not a copy, so a caller that changes total_point or days changes
 * the state. Each call for an existing member first adds the mission points that are due, so even
 * an endpoint that only reads can raise the total.
 */
function pointsOf(state: State, id_user: string): Points {
  const known = state.points.get(id_user);
  const points = known ?? { total_point: 0, days: 0, last_checkin: '' };
  const member = findMember(state, id_user);
  if (!member) return points;
  // Only existing members get an entry. A request with an unknown id gets zeros and leaves no
  // trace in the ranking.
  if (!known) state.points.set(id_user, points);
  points.total_point += awardMissionPoints(state, member);
  return points;
}

const DAY = 86400000;

/**
 * Returns the date that is this number of days after the start of the service. If the days were counted from today, the
 * points programme and its rewards would never end.
 */
const endAfter = ({ startedAt }: State, days: number): string => dateTimeText(new Date(startedAt.getTime() + days * DAY));

/**
 * Only members with an entry in state.points can appear here. The spread makes a new array, so
 * sorting leaves the map alone, and members with equal points keep the order of the map.
 */
function ranking(state: State) {
  return [...state.points]
    .sort(([, one], [, other]) => other.total_point - one.total_point)
    .flatMap(([id, { total_point }], index) => {
      const member = findMember(state, id);
      if (!member) return [];
      const { id_user, full_name, profile_picture } = member;
      // The latest_position value follows from the place alone and not from an earlier ranking:
      // place 1 gives 'constant', 2 'up', 3 'down', and 4 'constant' again.
      return [
        {
          id_user,
          full_name,
          profile_picture,
          total_point,
          position: index + 1,
          latest_position: ['constant', 'up', 'down'][index % 3],
        },
      ];
    });
}

/**
 * Returns 0 for a member who isn't in the ranking, as places start at 1.
 */
const rankOf = (state: State, id_user: string): number => ranking(state).find((one) => one.id_user === id_user)?.position ?? 0;

/**
 * The free_point value is the sum of the category's missions, so it follows changes to MISSIONS.
 * Two missions of 10 and 25 points give 35.
 */
const serializeCategory = ({ id_mission_category, category, image }: (typeof MISSION_CATEGORIES)[number]) => ({
  id_mission_category,
  category,
  image,
  free_point: MISSIONS.filter((one) => one.id_mission_category === id_mission_category).reduce(
    (sum, one) => sum + one.total_point,
    0,
  ),
});

/**
 * Takes out the fields that are only for the detail view or for the service. The stock in REWARDS
 * never changes; what is left is computed from the gifts, so with a stock of 3 and two gifts, 1 is
 * available.
 */
const serializeReward = (
  state: State,
  { description: _text, days: _days, targets: _targets, ...reward }: (typeof REWARDS)[number],
) => ({
  ...reward,
  available_stock: reward.available_stock - state.gifts.filter((one) => one.id_reward === reward.id_reward).length,
});

const rewardOf = (request: ApiRequest) => {
  const reward = REWARDS.find((one) => String(one.id_reward) === request.id('id_reward'));
  if (!reward) throw new ApiError('Reward is not found');
  return reward;
};

/**
 * Points for the first to the seventh check-in, 85 for a full row. The last one also gives a lucky
 * box. The overview marks that day with a fixed index of 6, so a row of another length needs a
 * change there too.
 */
const CHECK_IN_POINTS = [5, 5, 10, 10, 15, 15, 25];

/**
 * Keep these in rising order, because the current stage is the last one whose stars are reached.
 */
const STAGES = [
  { type: 'PRO', stars: 50 },
  { type: 'MASTER', stars: 150 },
  { type: 'LEGEND', stars: 400 },
];
/**
 * The feature identifies a reward in requests and in the stored claims, so it must be unique. The
 * background image depends on the position, so a new order also changes the images.
 */
const STAR_REWARDS = [
  { type: 'PRO', label: 'Akses gratis satu album podcast', stars: 50, feature: 'vl_play' },
  // Members get this badge without claiming it. If they try to claim it, the response to `check_claim` explains this.
  { type: 'PRO', label: 'Lencana Pro di profilmu', stars: 50, feature: 'badge' },
  { type: 'MASTER', label: 'Tiket gratis Velumo Connect', stars: 150, feature: 'vl_connect' },
  { type: 'LEGEND', label: 'Tiket sesi spesial', stars: 400, feature: 'vl_connect_special_edition' },
  { type: 'LEGEND', label: 'Paket merchandise Velumo', stars: 400, feature: 'merchandise' },
].map((reward, index) => ({
  ...reward,
  redirect: 'RewardScreen',
  background_img: mediaFile('profile-covers', index),
  description: ['Kumpulkan bintang sampai tingkat ini', 'Pilih hadiahmu', 'Tim Velumo akan menghubungimu'],
}));

/** Members get stars for their posts, their works and the friends that they have invited. */
const starsOf = (state: State, { id_user, invited }: Member): number =>
  state.posts.filter((one) => one.id_user === id_user && !one.deleted_at).length * 10 +
  state.journeys.filter((one) => one.id_user === id_user && !one.deleted_at).length * 15 +
  invited.length * 20;

/**
 * Both claim endpoints use this, so the app can ask first and get the same answer that the real
 * claim would give. It changes nothing itself.
 */
function checkClaim(request: ApiRequest, state: State) {
  const member = memberOf(state, request.id('id_user'));
  const reward = STAR_REWARDS.find((one) => one.feature === request.text('feature'));
  if (!reward) throw new ApiError('Reward is not found');
  // Three posts, one work and one invited friend make 30 + 15 + 20 = 65 stars, enough for the PRO
  // rewards at 50. A claim takes no stars away, so the same 65 stars open each of the PRO rewards
  // once.
  if (starsOf(state, member) < reward.stars) throw new ApiError('Your stars are not enough yet');
  if (state.claims.has(`${member.id_user}:${reward.feature}`)) throw new ApiError('You have already claimed this reward');
  return { member, reward };
}

export const rewards: Handlers = {
  'GET v1/gamification/reward': (request, state) => {
    const member = memberOf(state, request.id('id_user'));
    const stars = starsOf(state, member);
    // With 160 stars, PRO and MASTER are reached and the last one counts, so the stage is MASTER
    // and only LEGEND is left in next_stage. Exactly 150 is also enough for MASTER.
    const reached = STAGES.filter((stage) => stage.stars <= stars).at(-1)?.type ?? 'ROOKIE';
    return {
      about_reward: 'Kumpulkan bintang dari aktivitasmu, naik tingkat, dan tukarkan dengan hadiah.',
      user: {
        id_user: member.id_user,
        full_name: member.full_name,
        current_stage: { type: reached, stars },
        next_stage: STAGES.filter((stage) => stage.stars > stars),
      },
      available_activity: [
        { label: 'Tulis post di Feed', stars: 10, redirect: 'TimelineScreen' },
        { label: 'Tambah karya di profil', stars: 15, redirect: 'ProfileScreen' },
        { label: 'Ajak teman', stars: 20, redirect: 'InviteFriendsScreen' },
      ],
      available_reward: STAR_REWARDS,
    };
  },
  'POST v1/gamification/check_claim': (request, state) => {
    const { reward } = checkClaim(request, state);
    return reward.feature === 'badge' ? success({}, { message: 'Your badge shows on your profile by itself' }) : {};
  },
  'POST v1/gamification/claim': (request, state) => {
    const { member, reward } = checkClaim(request, state);
    const isDelivery = reward.feature === 'merchandise';
    // This must come before the claim is stored. Otherwise a request without an address would use
    // up the member's only claim.
    if (isDelivery && !request.text('address')) throw new ApiError('Address is required');
    state.claims.add(`${member.id_user}:${reward.feature}`);
    // The prefix covers both the normal ticket and the special edition, and these get a voucher.
    // For the other features, the stored claim is all that happens.
    if (!reward.feature.startsWith('vl_connect')) return {};
    const voucher = createVoucher({
      id_voucher_code: state.nextId(),
      id_user: member.id_user,
      voucher_category: 'velumo_connect',
      amount_discount: 100,
      feature: reward.feature,
    });
    state.vouchers.push(voucher);
    // The app gets the settings as JSON text, while the voucher in the state keeps them as an
    // object.
    return {
      ...voucher,
      settings: JSON.stringify(voucher.settings),
      token_voucher: `${voucher.id_voucher_code}-${member.id_user}`,
    };
  },

  'GET v2/gamification': (request, state) => {
    const id_user = request.id('id_user');
    const member = findMember(state, id_user);
    // This has to run before the ranking below is read, as it adds the mission points and creates
    // the entry of a member who has none yet.
    const points = pointsOf(state, id_user);
    const isToday = points.last_checkin === dateText();
    // The app shows a row of seven check-ins. After the seventh one, the whole row stays marked until the end of the day. The
    // next day, the row starts again without marks.
    const done = points.days === CHECK_IN_POINTS.length && !isToday ? 0 : points.days;
    // An unknown id gives no error but empty names, zero points and position 0. The lucky_box
    // value is 1 as long as the member has a box that isn't opened.
    return {
      full_name: member?.full_name ?? '',
      profile_picture: member?.profile_picture ?? '',
      total_point: points.total_point,
      leaderboard_position: rankOf(state, id_user),
      lucky_box: state.gifts.some((one) => one.id_user === id_user && one.type === 'lucky_box') ? 1 : 0,
      checked_in: isToday ? 1 : 0,
      is_started: 1,
      is_expired: 0,
      endDate: endAfter(state, PROGRAMME_DAYS),
      daily_checkin: CHECK_IN_POINTS.map((point, index) => ({
        day: index + 1,
        checked_in: index < done ? 1 : 0,
        lucky_box: index === 6 ? 1 : 0,
        point,
      })),
      list_reward: REWARDS.map((reward) => serializeReward(state, reward)),
      mission_category: MISSION_CATEGORIES.map(serializeCategory),
      leaderboard: ranking(state).slice(0, 5),
    };
  },
  'POST v2/gamification/checkin': (request, state) => {
    const { id_user } = memberOf(state, request.id('id_user'));
    const points = pointsOf(state, id_user);
    // The check comes before days and points change, so a second try on the same day doesn't move
    // the row forward.
    if (points.last_checkin === dateText()) throw new ApiError('You have already checked in today');
    // Goes from 0 to 1, from 6 to 7, and from 7 back to 1. A missed day doesn't reset the row,
    // because last_checkin is compared only with today.
    points.days = (points.days % CHECK_IN_POINTS.length) + 1;
    const point = CHECK_IN_POINTS[points.days - 1] ?? 0;
    const lucky_box = points.days === CHECK_IN_POINTS.length ? 1 : 0;
    points.last_checkin = dateText();
    points.total_point += point;
    // The prize is drawn now and stored inside the box, so opening it later only shows what is
    // already decided. On the other six days, the draw has no effect.
    const prize = PRIZES[randomInt(PRIZES.length)];
    if (lucky_box && prize) state.gifts.push(luckyBox(id_user, state.nextId(), prize));
    return { checked_in: { lucky_box, point } };
  },
  'GET v2/gamification/leaderboard': (request, state) => {
    const id_user = request.id('id_user');
    const member = findMember(state, id_user);
    return {
      leaderboard: request.page(ranking(state)),
      id_user,
      full_name: member?.full_name ?? '',
      profile_picture: member?.profile_picture ?? '',
      total_point: pointsOf(state, id_user).total_point,
      leaderboard_position: rankOf(state, id_user),
    };
  },
  'GET v2/gamification/mission_category': (request) =>
    MISSION_CATEGORIES.filter((one) => one.category === request.text('category')).map(serializeCategory),
  'GET v2/gamification/mission': (request, state) => {
    const category = MISSION_CATEGORIES.find((one) => String(one.id_mission_category) === request.id('id_mission_category'));
    if (!category) throw new ApiError('Mission is not found');
    // The category must exist but the member needn't: the missions are listed for an unknown id
    // too.
    const member = findMember(state, request.id('id_user'));
    return {
      detail: {
        name: category.name,
        description: category.description,
        banner: category.banner,
        endDate: endAfter(state, category.days),
      },
      list: MISSIONS.filter((one) => one.id_mission_category === category.id_mission_category).map((one) =>
        serializeMission(state, member, one),
      ),
    };
  },
  'GET v2/gamification/gift_box': (request, state) =>
    state.gifts
      .filter((one) => one.id_user === request.id('id_user'))
      .map(({ id_user: _id, prize: _prize, additional_data, ...gift }) => ({
        ...gift,
        additional_data: JSON.stringify(additional_data),
      })),
  'POST v2/gamification/open_luckyBox': (request, state) => {
    // Opening a box ends in one of three ways: a reward from REWARDS, points, or a voucher. The
    // result is returned in the same form as the entries of the gift box.
    const id_user = request.id('id_user');
    const box = state.gifts.find(
      (one) => one.type === 'lucky_box' && one.id_user === id_user && one.id_reward_claimed === request.id('id_reward_claimed'),
    );
    if (!box) throw new ApiError('Lucky box is not found');
    const { prize } = box;
    if (!prize) throw new ApiError('Lucky box is empty');
    // The box goes before the gift is added, since the gift takes over its id_reward_claimed and
    // two entries must not share one. It also means that a box can be opened only once.
    state.gifts = state.gifts.filter((one) => one !== box);
    const { id_reward_claimed } = box;
    // If the prize names a reward from REWARDS, the member gets it as a normal gift and pays no
    // points for it.
    const reward = REWARDS.find(({ id_reward }) => id_reward === prize.id_reward);
    if (reward) {
      const gift = giftOf(id_user, id_reward_claimed, reward);
      state.gifts.push(gift);
      return { ...gift, additional_data: '{}' };
    }
    const gift = {
      ...prize,
      type: 'gift_box' as const,
      id_reward_claimed,
      image: mediaFile('rewards', prize.id_reward, prize.reward_name),
    };
    pointsOf(state, id_user).total_point += prize.point;
    // A prize of points is complete once they are added, so it isn't kept as a gift. Only a prize
    // with 0 points goes on to the voucher below.
    if (prize.point > 0) return { ...gift, additional_data: '{}' };
    // The voucher and the gift get the same id_voucher_code, so the app can find the voucher that
    // belongs to the gift.
    const additional_data = { id_voucher_code: state.nextId() };
    state.vouchers.push(createVoucher({ ...additional_data, id_user, voucher_category: 'velumo_connect', amount_discount: 100 }));
    state.gifts.push({ ...gift, id_user, additional_data });
    return { ...gift, additional_data: JSON.stringify(additional_data) };
  },
  'GET v2/gamification/reward': (request, state) => {
    const reward = rewardOf(request);
    const id_user = request.id('id_user');
    const member = findMember(state, id_user);
    // Everyone who holds a gift with this reward's id counts as a winner. The same list tells
    // below whether the asking member has claimed it.
    const winners = state.gifts.filter((one) => one.id_reward === reward.id_reward).map((one) => one.id_user);
    // The mission_target value is undefined for a reward without targets. A reward without its own
    // number of days ends together with the programme.
    return {
      detail: {
        ...serializeReward(state, reward),
        endDate: endAfter(state, reward.days ?? PROGRAMME_DAYS),
        mission_target:
          reward.targets &&
          MISSIONS.filter(({ id_mission }) => reward.targets?.includes(id_mission)).map((one) =>
            serializeMission(state, member, one),
          ),
        winner: peopleRows(state, winners, id_user),
        additional_data: JSON.stringify({
          description: reward.description,
          specification: ['Baru', 'Dikirim ke seluruh Indonesia'],
          reward_by: 'Velumo',
        }),
      },
      user: { total_point: pointsOf(state, id_user).total_point, claimed: winners.includes(id_user) },
    };
  },
  'POST v2/gamification/claim_reward': (request, state) => {
    const reward = rewardOf(request);
    const { id_user } = memberOf(state, request.id('id_user'));
    // Missions finished since the last request are credited here, so their points already help to
    // pay for the reward.
    const points = pointsOf(state, id_user);
    if (!request.text('address') || !request.text('phone')) throw new ApiError('Please fill the form correctly');
    if (state.gifts.some((one) => one.id_user === id_user && one.id_reward === reward.id_reward))
      throw new ApiError('You have already claimed this reward');
    if (serializeReward(state, reward).available_stock < 1) throw new ApiError('Reward is out of stock');
    if (points.total_point < reward.total_point) throw new ApiError('Your points are not enough');
    // Points are taken only after all the checks, so a refused claim costs nothing. A member with
    // 120 points pays 100 and keeps 20, and exactly 100 would be enough. The gift added next
    // lowers the stock and blocks a second claim.
    points.total_point -= reward.total_point;
    state.gifts.push(giftOf(id_user, state.nextId(), reward));
    return {};
  },
};
