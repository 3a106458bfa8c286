import type { GiftBoxItem } from '@/core/api/records/luckyTovoReward';

import { COIN_REWARD_VALUE, REWARD, winMessage } from './rewardConstants';

/** Returns the texts for a prize from a lucky box: a voucher, points or another prize. */
export function describePrize({ id_reward: id, reward_name: name }: GiftBoxItem) {
  const isVoucher = REWARD.voucher.id.some((one) => one === id);
  if (isVoucher) return { isVoucher, title: name, content: REWARD.voucher.message(name), cta: 'Lihat Voucher' };
  const points = COIN_REWARD_VALUE[id];
  if (points === undefined) {
    return { isVoucher, title: name, content: winMessage(name, { closing: 'Hadiahnya segera jadi milikmu!' }), cta: 'Tutup' };
  }
  return { isVoucher, title: `Mendapat ${points} Poin Tambahan`, content: REWARD.point.message(points), cta: 'Ambil Poin' };
}
