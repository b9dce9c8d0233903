import { useEffect, useEffectEvent } from 'react';
import { trackAnonymously } from 'app/analytics/track';
import { fromTokenMinimalUnit, fromWei } from 'app/engine/numbers';
import type { Fee } from 'app/fees/fees';
import { useMoney } from '../parts/money';
import type { Approval } from '../trade/readApproval';
import { offerParams, responseTime, swapParams } from '../trade/swapEvents';
import type { Offer, Trade } from '../trade/Trade';

/** Tells analytics that quotes have come, and later what the user does with them. `balance` is of the source token. */
export function useQuoteReports(trade: Trade, offer: Offer, balance?: bigint) {
  const money = useMoney();
  const received = { ...swapParams(trade, offer, balance, money), response_time: responseTime(offer) };
  const reportQuotes = useEffectEvent(() => trackAnonymously('QUOTES_RECEIVED', received));
  useEffect(() => reportQuotes(), []);
  return {
    quotesOpened: () => trackAnonymously('ALL_AVAILABLE_QUOTES_OPENED', received),
    limitOpened: (approval?: Approval) =>
      trackAnonymously('EDIT_SPEND_LIMIT_OPENED', {
        ...offerParams(trade, offer, balance),
        other_quote_selected: false,
        gas_fees: money.fiat(offer.values.ethFee),
        custom_spend_limit_set: approval?.limit !== approval?.proposed,
        custom_spend_limit_amount: fromTokenMinimalUnit(approval?.limit, trade.sourceToken.decimals),
      }),
    feeChanged: ({ option, legacy, total }: Fee) =>
      trackAnonymously('GAS_FEES_CHANGED', {
        speed_set: option,
        gas_mode: option ? 'Basic' : 'Advanced',
        gas_fees: legacy ? money.fiat(fromWei(total)) : '',
        chain_id: trade.chainId,
      }),
  };
}
