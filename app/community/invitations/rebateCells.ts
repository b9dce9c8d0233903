import type { RebateRecord } from 'app/service/records/community';
import { plain } from './summaryRows';

const kinds: Record<number, [text: string, unit: string]> = {
  1: ['被邀请人注册奖励', 'usdt'],
  2: ['邀请人注册奖励', 'usdt'],
  4: ['核销', 'lmr'],
  5: ['购买lm nft', 'lmr'],
};

/** From whom, for what, how much and when. */
export function rebateCells({ email, rewardType = 0, amount, createTime }: RebateRecord) {
  const [kind, unit] = kinds[rewardType] ?? ['', 'lmr'];
  return [email, kind, Number.isFinite(Number(amount || NaN)) ? plain(amount) + unit : amount, createTime];
}
