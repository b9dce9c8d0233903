import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { toChecksumAddress } from 'app/engine/addresses';
import { toLowerCaseEquals } from 'app/engine/general';
import { getEther } from 'app/engine/transactionData';
import type { RootState } from 'app/store/RootState';
import { selectedAddressSelector } from 'app/store/slices/engine';
import type { AssetRecord, TransactionState } from 'app/store/slices/transaction';
import { toBigInt } from 'kit/units/toBigInt';
import { useTokenBalance } from './useTokenBalance';

/** Who pays a draft with what, on which network, and what that account holds. */
export function usePayer({ selectedAsset, transaction }: TransactionState) {
  const provider = useSelector(({ engine }: RootState) => engine.backgroundState.NetworkController.provider);
  const accounts = useSelector(
    ({ engine }: RootState) => engine.backgroundState.AccountTrackerController.accounts,
  );
  const selected = useSelector(selectedAddressSelector);
  const from = toChecksumAddress(transaction.from ?? selected);
  const coin: AssetRecord = useMemo(() => getEther(provider.ticker), [provider.ticker]);
  const { address, tokenId, isETH } = selectedAsset;
  const listed = useSelector(({ engine }: RootState) =>
    tokenId
      ? undefined
      : engine.backgroundState.TokensController.tokens.find(one => toLowerCaseEquals(one.address, address)),
  );
  // The coin is always that of the current network, whatever its record was called when it was chosen. The list of tokens
  // may have been corrected since.
  const asset: AssetRecord = useMemo(() => {
    if (isETH || !address) return coin;
    return listed ? { ...selectedAsset, symbol: listed.symbol, decimals: listed.decimals } : selectedAsset;
  }, [isETH, address, coin, listed, selectedAsset]);
  const { balance: coins, balanceError = false } = accounts[from] ?? {};
  const coinBalance = coins === undefined ? undefined : toBigInt(coins);
  const token = useTokenBalance(asset, from);
  return {
    provider,
    accounts,
    from,
    coin,
    asset,
    /** Undefined until the balance has loaded. */
    coinBalance,
    /** The last request for the coin balance failed. */
    isCutOff: balanceError,
    /** Of the asset, in minimal units; missing while nobody knows, and for a collectible. */
    balance: asset.isETH ? coinBalance : token.balance,
    isBalanceLoading: asset.isETH
      ? coinBalance === undefined && !balanceError
      : // Until its contract has told the decimals, nobody knows how much an amount is.
        token.isLoading || (!!listed && !listed.isChecked),
  };
}
