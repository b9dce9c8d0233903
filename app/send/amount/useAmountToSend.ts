import { useState } from 'react';
import { useStore } from 'react-redux';
import { Engine } from 'app/engine/Engine';
import { toLowerCaseEquals } from 'app/engine/general';
import { isMainnetByChainId } from 'app/engine/networks';
import { getCurrencySymbol } from 'app/engine/numbers';
import { amountProblem } from 'app/engine/readAmount';
import { useFees } from 'app/fees/useFees';
import { getContractConfig } from 'app/service/ChainConfig';
import type { RootState } from 'app/store/RootState';
import type { AssetRecord, TransactionState } from 'app/store/slices/transaction';
import { buildTransfer } from '../transfer/buildTransfer';
import { renderAmount, renderBalance } from '../transfer/renderAmount';
import { usePayer } from '../usePayer';
import { usePrices } from '../usePrices';
import { maxEntry, renderWorth, switchUnit, unitsOf, type AmountEntry } from './amountEntry';
import { useAmountEntry } from './useAmountEntry';

/** The amount of a draft while it is typed: what it stands for, and whether its payer can send it. */
export function useAmountToSend(draft: TransactionState) {
  const store = useStore<RootState>();
  const payer = usePayer(draft);
  const { provider, from, asset, balance, isBalanceLoading } = payer;
  const to = draft.transactionTo;
  const priceOf = usePrices();
  const priceFor = (one: AssetRecord) => (isMainnetByChainId(provider.chainId) ? priceOf(one) : undefined);
  const price = priceFor(asset);

  // When the native coin is sent, the fee of a plain transfer is subtracted from the available amount.
  const transferFee = useFees({ transaction: { from, to }, onlyGas: true }).fee?.total;
  const available = (balance ?? 0n) - (asset.isETH ? (transferFee ?? 0n) : 0n);

  const { entry, setEntry, emptyEntry } = useAmountEntry(price, draft.readableValue);
  const units = unitsOf(entry, asset, price);
  const fiat = entry.inFiat ? price : undefined;
  const [fault, setFault] = useState<string>();
  const change = (next: AmountEntry) => {
    setEntry(next);
    setFault(undefined);
  };

  /** Gives the text's key for what is wrong with the amount. */
  const findFault = async (): Promise<string | undefined> => {
    if (!asset.tokenId) {
      if (units === undefined) return amountProblem(entry.text, 'transaction.invalid_amount');
      if (balance === undefined) return 'wallet.unable_to_load';
      return units > available ? 'transaction.insufficient' : undefined;
    }
    const isOwner = await Engine.context.CollectiblesController.isCollectibleOwner(
      from,
      asset.address!,
      asset.tokenId,
    ).catch(() => false);
    if (!isOwner) return 'transaction.invalid_collectible_ownership';
    // An offer outlives the sending: once the NFT has come back, anybody could take it at the old price.
    const isOffered =
      toLowerCaseEquals(asset.address, getContractConfig().NFT) &&
      store.getState().cell.nftData.some(({ nftId, isSell }) => isSell && nftId === String(asset.tokenId));
    return isOffered ? 'borvik.nft_on_offer' : undefined;
  };

  return {
    payer,
    units,
    transfer: buildTransfer({ asset, from, to, amount: units }),
    isReady: transferFee !== undefined && !isBalanceLoading,
    findFault,
    /** Stands until the amount is changed. */
    fault,
    setFault,
    startOver: (picked: AssetRecord) => change(emptyEntry(priceFor(picked))),
    takeAll: () => change(maxEntry(available, asset, fiat)),
    /** For the `AmountField`. */
    field: {
      text: entry.text,
      currencySymbol: fiat && getCurrencySymbol(fiat.currency),
      conversion: price && (fiat ? renderAmount(units ?? 0n, asset) : renderWorth(units ?? 0n, asset, price)),
      balance: isBalanceLoading ? '' : renderBalance(balance, asset),
      onChange: (text: string) => change({ text: text.replace(/\s/g, ''), inFiat: entry.inFiat }),
      onSwitch: () => price && change(switchUnit(entry, asset, price)),
    },
  };
}
