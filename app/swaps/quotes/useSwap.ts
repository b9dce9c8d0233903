import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { trackAnonymously } from 'app/analytics/track';
import { Engine } from 'app/engine/Engine';
import { renderFromWei } from 'app/engine/numbers';
import { NATIVE_SWAPS_TOKEN_ADDRESS } from 'app/engine/swaps';
import type { Fee } from 'app/fees/fees';
import { strings } from 'app/i18n/strings';
import { alertSendFailure } from 'app/transactions/alertSendFailure';
import { UNUSUAL_FEE } from 'kit/transactions/gas';
import { confirm } from 'platform/alert';
import { useMoney } from '../parts/money';
import { swapsStateSelector } from '../parts/swapsStateSelector';
import { useSwapsTokenBalance, type Balance } from '../parts/useSwapsTokenBalance';
import { executeSwap } from '../trade/executeSwap';
import { missingFunds } from '../trade/missingFunds';
import { gasOf, readApproval, type OwnLimit } from '../trade/readApproval';
import { swapParams } from '../trade/swapEvents';
import type { Offer, Trade } from '../trade/Trade';
import { maxFeeOf, useSwapFees } from '../trade/useSwapFees';

export interface SwapPlan {
  trade: Trade;
  offer: Offer;
  /** Of the source token. */
  holding: Balance;
  ownLimit: OwnLimit;
  /** Whether the user has closed the swap. */
  hasLeft: () => boolean;
  /** The swap has been handed in, or has failed and the user was told. */
  onDone: () => void;
  /** Asks for new quotes. */
  onRetry: () => void;
}

/** The swap of the best quote: what it needs and costs, what the account lacks for it, and how it is handed in. */
export function useSwap({ trade, offer, holding, ownLimit, hasLeft, onDone, onRetry }: SwapPlan) {
  const { quote } = offer;
  const money = useMoney();
  const swaps = useSelector(swapsStateSelector);
  const [isSwapping, setSwapping] = useState(false);
  const approval = readApproval(swaps, ownLimit);

  const coin = useSwapsTokenBalance({ address: NATIVE_SWAPS_TOKEN_ADDRESS });
  const balances =
    holding.balance === undefined || coin.balance === undefined
      ? undefined
      : { source: holding.balance, coins: coin.balance };
  const missingFor = (fee: Fee) => balances && missingFunds(trade, balances, maxFeeOf(fee, trade, offer));
  const fees = useSwapFees(offer, gasOf(approval), fee => !missingFor(fee), isSwapping);
  // A swap under way lowers the balance, which is no reason for an alert.
  const missing = fees.fee && !isSwapping ? missingFor(fees.fee) : undefined;
  const closeFeeEditor = useEffectEvent(fees.editor.cancel);
  useEffect(() => closeFeeEditor(), [swaps.quotesLastFetched]);

  /** Asks about what a source charges beside the gas, where it makes the swap much dearer than its gas. */
  async function acceptCharge(fee: Fee): Promise<boolean> {
    const most = maxFeeOf(fee, trade, offer);
    if (most <= UNUSUAL_FEE * fee.total) return true;
    const question = strings('swaps.high_fee', { fee: `${renderFromWei(most)} ${money.ticker}` });
    const answers = { ok: strings('navigation.ok'), cancel: strings('navigation.cancel') };
    return confirm(strings('swaps.high_fee_title'), question, answers);
  }

  const hasSwapped = useRef(false);
  async function swap() {
    if (!fees.fee || !balances || hasSwapped.current) return;
    hasSwapped.current = true;
    setSwapping(true);
    // A slow node or a hardware wallet can take minutes. Polling stops so that no new quote or expiry appears
    // meanwhile.
    Engine.context.SwapsController.stopPolling();
    if (!(await acceptCharge(fees.fee))) return onRetry();
    const params = { ...swapParams(trade, offer, holding.balance, money), other_quote_selected: false };
    trackAnonymously('SWAP_STARTED', params);
    const { slippage: _, ...analytics } = params;
    await executeSwap({
      trade,
      quote,
      approvals: approval?.transactions ?? [],
      hasLeft,
      fee: fees.fee.fields,
      coins: balances.coins,
      sourceAmountInFiat: money.fiat(quote.priceSlippage.sourceAmountInETH),
      analytics: { ...analytics, network_fees_USD: money.fiat(offer.values.ethFee) },
    }).catch(error => alertSendFailure(error, 'Swaps'));
    onDone();
  }

  return {
    approval,
    fees,
    /** The balances could not be read. */
    isBalanceUnknown: !balances && !holding.isLoading && !coin.isLoading,
    missing,
    isAffordable: !!fees.fee && !!balances && !missing,
    isSwapping,
    swap,
  };
}
