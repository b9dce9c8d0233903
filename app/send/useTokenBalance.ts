import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { safeToChecksumAddress } from 'app/engine/addresses';
import { Engine } from 'app/engine/Engine';
import { toLowerCaseEquals } from 'app/engine/general';
import type { RootState } from 'app/store/RootState';
import { chainIdSelector, selectedAddressSelector } from 'app/store/slices/engine';
import type { AssetRecord } from 'app/store/slices/transaction';
import { later } from 'kit/controllers/later';

const AGAIN = 2000;

/**
 * An account's token balance, in minimal units. It is read from the chain, because the wallet polls only the selected
 * account's listed tokens, and rarely. The polled value is used until the read completes. While there is less than that or
 * than `needed`, the chain is asked again: not all of a node's machines have the newest block.
 */
export function useTokenBalance(
  asset: AssetRecord,
  owner: string,
  needed = 0n,
): { balance?: bigint; isLoading: boolean } {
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
    let cancel: (() => void) | undefined;
    const ask = () =>
      void Engine.context.TokenBalancesController.getERC20BalanceOf(token, owner)
        .catch(() => undefined)
        .then(balance => {
          if (!isCurrent) return;
          setAnswer({ question, balance });
          if (balance !== undefined && (balance < needed || balance < BigInt(followed ?? 0)))
            cancel = later(ask, AGAIN);
        });
    ask();
    return () => {
      isCurrent = false;
      cancel?.();
    };
  }, [question, token, owner, needed, followed]);

  const isAnswered = answer?.question === question;
  const balance = (isAnswered ? answer.balance : undefined) ?? (followed ? BigInt(followed) : undefined);
  return { balance, isLoading: !!token && !isAnswered && balance === undefined };
}
