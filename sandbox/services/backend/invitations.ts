/*
 * Works out invitations and rewards from the account list and the transfers on the chain, anew for
 * each request. invitedBy finds whom an account brought in, purchaseRewards turns their payments
 * into shares, and rewardsOf joins these with the fixed rewards. The list and the statistics both
 * use rewardsOf, so their figures agree.
 */
import { formatEther } from 'viem';
import { MAKER } from '../../market/openMarket';
import type { Service } from '../../Service';
import type { WorldChain } from '../../World';
import type { Account, Accounts } from './accounts';
import { localTime } from './localTime';

/** The kinds of reward that this world gives. The first two are in USDT, the last in LMR. */
const [WELCOME, INVITATION, PURCHASE] = [1, 2, 5];
const WELCOME_USDT = 2;
const INVITATION_USDT = 5;
/**
 * A bigint, so that the share is worked out exactly in the smallest unit before it becomes a
 * Number.
 */
const PURCHASE_PERCENT = 5n;

const joinedAt = ({ createTime }: Account) => localTime(new Date(createTime));

/** Invitations and their rewards. Nothing is kept or paid out: it all follows from the accounts and the chain. */
export function invitationRoutes(chain: WorldChain, accounts: Accounts): Service['routes'] {
  // Accounts are appended as they register, so turning the filtered list puts the newest first.
  const invitedBy = ({ email }: Account) => accounts.all.filter(one => one.invitedBy === email).reverse();

  /** The official packages are paid to the maker. */
  async function purchaseRewards({ email, address }: Account) {
    // An account may have no wallet bound yet. It then has no purchases to reward.
    const transfers = address ? await chain.ledger.transfersOf(address) : [];
    // Only LMR sent to the maker counts: a transfer of 200 LMR gives 200 * 5 / 100 = 10. Its
    // timestamp is in seconds, hence the factor of 1000 for Date.
    return transfers
      .filter(({ to, tokenSymbol }) => to === MAKER.toLowerCase() && tokenSymbol === 'LMR')
      .map(({ value, timeStamp }) => ({
        email,
        rewardType: PURCHASE,
        amount: Number(formatEther((BigInt(value) * PURCHASE_PERCENT) / 100n)),
        createTime: localTime(new Date(Number(timeStamp) * 1000)),
      }));
  }

  async function rewardsOf(account: Account) {
    const invited = invitedBy(account);
    // In each reward, email names the other side: here the inviter, in the other two kinds the
    // person invited.
    const welcome = { email: account.invitedBy, rewardType: WELCOME, amount: WELCOME_USDT };
    return [
      ...(await Promise.all(invited.map(purchaseRewards))).flat(),
      ...invited.map(one => ({
        email: one.email,
        rewardType: INVITATION,
        amount: INVITATION_USDT,
        createTime: joinedAt(one),
      })),
      ...(account.invitedBy ? [{ ...welcome, createTime: joinedAt(account) }] : []),
    ];
  }

  return {
    'POST /user/auth/getUserInvitation%20.json': accounts.dataFor(account =>
      invitedBy(account).map(one => ({ createTime: joinedAt(one), email: one.email })),
    ),

    'POST /user/auth/getUserReward.json': accounts.dataFor(async account => ({
      userRewardList: await rewardsOf(account),
    })),

    'POST /user/auth/getStatistics.json': accounts.dataFor(async account => {
      const rewards = await rewardsOf(account);
      const sum = (...kinds: number[]) =>
        rewards.reduce((total, one) => total + (kinds.includes(one.rewardType) ? one.amount : 0), 0);
      // The sums are split by currency. Someone who was invited and has brought in two others gets
      // 2 + 2 * 5 = 12 for buyLMR, and buyLM adds up the purchase shares.
      return { buyLMR: sum(WELCOME, INVITATION), pledgeLMR: 0, buyLM: sum(PURCHASE), verificationLMR: 0 };
    }),
  };
}
