import { strings } from 'app/i18n/strings';
import type { RebateRecord } from 'app/service/records/community';
import { plain } from './summaryRows';

/** What a rebate is for, and its coin. */
const kinds: Record<number, [text: string, unit: string]> = {
  1: ['shequ.reward_invited', 'usdt'],
  2: ['shequ.reward_inviter', 'usdt'],
  4: ['shequ.reward_visit', 'lmr'],
  5: ['shequ.reward_purchase', 'lmr'],
};

/** From whom, for what, how much and when. */
export function rebateCells({ email, rewardType = 0, amount, createTime }: RebateRecord) {
  const [kind, unit] = kinds[rewardType] ?? ['', 'lmr'];
  return [
    email,
    kind && strings(kind),
    Number.isFinite(Number(amount || NaN)) ? plain(amount) + unit : amount,
    createTime,
  ];
}
