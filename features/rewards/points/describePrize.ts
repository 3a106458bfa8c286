import type { GiftBoxItem } from '@/core/api/records/luckyTovoReward';

import { COIN_REWARD_VALUE, VOUCHER_REWARD_IDS, winMessage } from './rewardConstants';

/** Returns the texts for a prize from a lucky box: a voucher, points or another prize. */
export function describePrize({ id_reward: id, reward_name: name }: GiftBoxItem) {
  const isVoucher = VOUCHER_REWARD_IDS.includes(id);
  if (isVoucher) return { isVoucher, title: name, content: winMessage(name), cta: 'Lihat Voucher' };
  const points = COIN_REWARD_VALUE[id];
  if (points === undefined) {
    return { isVoucher, title: name, content: winMessage(name, { closing: 'Hadiahnya segera jadi milikmu!' }), cta: 'Tutup' };
  }
  const prize = `${points} Poin Tambahan`;
  return { isVoucher, title: `Mendapat ${prize}`, content: winMessage(prize), cta: 'Ambil Poin' };
}
