import { useEffect, useState } from 'react';
import { Engine } from 'app/engine/Engine';
import type { TokenCall } from 'app/engine/transactionData';
import { SHARED_ALLOWANCES } from 'kit/controllers/AssetsContractController';
import { sleep } from 'kit/controllers/sleep';
import { nothingIfRefused } from 'kit/rpc/ContractReader';
import { useTokens } from './useToken';

const PAUSE = 2000;

const least = (one: bigint, other: bigint) => (one < other ? one : other);

/**
 * What a contract may take out of the account by earlier approvals. Its own calls name neither that nor who gets it: a
 * page could have an exchange that the user knows sell their tokens, and pay somebody else. Only what the wallet lists is
 * looked for. Fails when the node does not tell.
 */
export async function readEarlierApprovals(owner: string, contract: string): Promise<TokenCall[]> {
  const { AssetsContractController: assets, CollectiblesController, TokensController } = Engine.context;
  const grant = { party: contract, rest: '' };
  const tokens = TokensController.state.tokens.map(async ({ address: token }): Promise<TokenCall[]> => {
    const [own = 0n, shared = 0n, part = 0n, held = 0n] = await Promise.all([
      assets.getERC20Allowance(token, owner, contract).catch(nothingIfRefused),
      assets.getERC20Allowance(token, owner, SHARED_ALLOWANCES).catch(nothingIfRefused),
      assets.getSharedAllowance(token, owner, contract).catch(nothingIfRefused),
      assets.getERC20BalanceOf(token, owner).catch(nothingIfRefused),
    ]);
    const amount = least(own + least(shared, part), held);
    return amount ? [{ ...grant, method: 'approve', token, amount }] : [];
  });
  const { collectibleContracts } = CollectiblesController.state;
  const collections = collectibleContracts.map(async ({ address: token }): Promise<TokenCall[]> => {
    const isAllowed = await assets.isApprovedForAll(token, owner, contract).catch(nothingIfRefused);
    return isAllowed ? [{ ...grant, method: 'setApprovalForAll', token, amount: 1n }] : [];
  });
  return (await Promise.all([...tokens, ...collections])).flat();
}

const NONE: readonly TokenCall[] = [];

/** These approvals with their tokens, which are missing until the node has told of both. None without a contract. */
export function useEarlierApprovals(owner: string, contract?: string) {
  const [answer, setAnswer] = useState<{ question: string; calls: readonly TokenCall[] }>();
  const question = `${owner} ${contract}`;
  useEffect(() => {
    if (!contract) return undefined;
    let isCurrent = true;
    const ask = async () => {
      while (isCurrent) {
        const calls = await readEarlierApprovals(owner, contract).catch(() => undefined);
        if (calls) return setAnswer({ question, calls });
        await sleep(PAUSE);
      }
    };
    void ask();
    return () => {
      isCurrent = false;
    };
  }, [question, owner, contract]);
  const isKnown = !contract || answer?.question === question;
  const calls = (contract && isKnown && answer?.calls) || NONE;
  const tokens = useTokens(calls);
  return { calls, tokens: isKnown ? tokens : undefined };
}
