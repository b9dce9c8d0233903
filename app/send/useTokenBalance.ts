import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { safeToChecksumAddress } from 'app/engine/addresses';
import { Engine } from 'app/engine/Engine';
import { toLowerCaseEquals } from 'app/engine/general';
import type { RootState } from 'app/store/RootState';
import { chainIdSelector, selectedAddressSelector } from 'app/store/slices/engine';
import type { AssetRecord } from 'app/store/slices/transaction';

/**
 * An account's token balance, in minimal units. It is read from the chain, because the wallet polls only the selected
 * account's listed tokens, and rarely. The polled value is used until the read completes.
 */
export function useTokenBalance(asset: AssetRecord, owner: string): { balance?: bigint; isLoading: boolean } {
  const token = asset.isETH || asset.tokenId ? undefined : safeToChecksumAddress(asset.address);
  const chainId = useSelector(chainIdSelector);
  const followed = useSelector((state: RootState) =>
    token && toLowerCaseEquals(owner, selectedAddressSelector(state))
      ? state.engine.backgroundState.TokenBalancesController.contractBalances[token]
      : undefined,
  );
  const question = `${chainId} ${token} ${owner} ${followed}`;
  const [answer, setAnswer] = useState<{ question: string; balance?: bigint }>();
  useEffect(() => {
    if (!token) return undefined;
    let isCurrent = true;
    void Engine.context.TokenBalancesController.getERC20BalanceOf(token, owner)
      .catch(() => undefined)
      .then(balance => isCurrent && setAnswer({ question, balance }));
    return () => {
      isCurrent = false;
    };
  }, [question, token, owner]);

  const isAnswered = answer?.question === question;
  const balance = (isAnswered ? answer.balance : undefined) ?? (followed ? BigInt(followed) : undefined);
  return { balance, isLoading: !!token && !isAnswered && balance === undefined };
}
