import { useEffect, useState } from 'react';
import { Engine } from 'app/engine/Engine';

/** What an account holds of a token: nothing while that is being read, or when it cannot be. */
export function useTokenBalance(token: string, account: string): bigint | undefined {
  const key = `${token}/${account}`;
  const [read, setRead] = useState<{ key: string; balance: bigint }>();
  useEffect(() => {
    let isWanted = true;
    Engine.context.TokenBalancesController.getERC20BalanceOf(token, account).then(
      balance => isWanted && setRead({ key, balance }),
      () => undefined,
    );
    return () => void (isWanted = false);
  }, [token, account, key]);
  return read?.key === key ? read.balance : undefined;
}
