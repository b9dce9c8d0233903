/*
 * Measures two costs of the wallet's engine in Node, without a browser: refreshing the balances of
 * 100 tokens on a fresh local chain, and unlocking a keyring of ten accounts. `timeBeside` times
 * each next to a floor, which is the bare request for the first and the bare key derivation for
 * the second. `benchEngine` awaits one before it starts the other, so they don't compete for the
 * processor.
 */
import { AssetsContractController } from 'kit/controllers/AssetsContractController';
import { KeyringController } from 'kit/controllers/KeyringController';
import { TokenBalancesController } from 'kit/controllers/TokenBalancesController';
import { MULTICALL } from 'kit/rpc/ContractReader';
import { countedNode } from 'kit/testing/countedNode';
import { deploy } from 'sandbox/contracts/deploy';
import { DEV_PHRASE, startChain } from 'sandbox/startChain';
import type { Figure } from './Figure';
import { timeBeside } from './median';
import { withoutPhone } from './withoutPhone';

const TOKENS = 100;

async function refreshBalances(): Promise<Figure[]> {
  const chain = await startChain();
  try {
    const [account] = await chain.rpc<string[]>('eth_accounts');
    // The contract is put at the fixed address that the contract reader exports, not at one that
    // follows from the deployer.
    await deploy(chain, 'Multicall', [], { at: MULTICALL });
    const tokens: { address: string; symbol: string; decimals: number }[] = [];
    for (let i = 0; i < TOKENS; i++) {
      const { address } = await deploy(chain, 'ERC20', [`Token ${i}`, `T${i}`, 18, 10n ** 24n]);
      tokens.push({ address, symbol: `T${i}`, decimals: 18 });
    }

    const node = countedNode(chain.url);
    let last: Parameters<typeof node.request>[0];
    const contracts = new AssetsContractController();
    // The wrapper remembers the latest request on its way to the node, so that the floor can send
    // exactly the same one again.
    contracts.configure({ provider: { ...node, request: request => node.request((last = request)) } });
    let follow: (state: { tokens: typeof tokens; tokensOwner: string }) => void;
    const balances = new TokenBalancesController({
      // The controller hands over its listener while it is constructed. Keeping it in `follow`
      // lets the bench play the part of the token list.
      onTokensStateChange: listener => void (follow = listener),
      getSelectedAddress: () => account,
      getERC20BalanceOf: contracts.getERC20BalanceOf.bind(contracts),
    });
    follow!({ tokens, tokensOwner: `56/${account}` });
    await balances.poll();
    // Polling ends before the count starts, as a refresh of its own would be counted too.
    balances.stop();

    const before = node.requests.length;
    await balances.updateBalances();
    const requests = node.requests.length - before;
    // The floor is the node's own answer to the same question, ready made.
    const times = await timeBeside(
      () => balances.updateBalances(),
      () => node.request(last),
    );
    return [
      {
        name: `Requests for the balances of ${TOKENS} tokens`,
        includes: 'one refresh',
        value: requests,
        unit: '',
        floors: { 'one multicall': 1 },
      },
      {
        name: 'That refresh',
        includes: 'encoding, the local node and decoding, in Node; no store and no screen',
        value: times.value,
        unit: 'ms',
        floors: { 'the same request, ready made': times.floor },
      },
    ];
  } finally {
    await chain.stop();
  }
}

async function unlock(): Promise<Figure> {
  // This must run before the encryptor's module loads. A static import would be evaluated first,
  // hence the dynamic one.
  withoutPhone();
  const { VaultEncryptor } = await import('app/engine/VaultEncryptor');
  const encryptor = new VaultEncryptor();
  const keyring = new KeyringController({}, { encryptor });
  const password = 'correct horse';
  await keyring.createNewVaultAndRestore(password, DEV_PHRASE);
  // Counts from 1 because restoring the vault already made the first account: nine more make ten.
  for (let i = 1; i < 10; i++) await keyring.addNewAccount();
  const times = await timeBeside(
    () => keyring.setLocked().then(() => keyring.submitPassword(password)),
    () => encryptor._keyFromPassword(password, 'salt', 'original'),
  );
  return {
    name: 'Unlock ten accounts',
    includes: 'only the keyring and its cipher, in Node; the group "login" has what a user waits for',
    value: times.value,
    unit: 'ms',
    floors: { 'the key derivation': times.floor },
  };
}

export const benchEngine = async (): Promise<Figure[]> => [...(await refreshBalances()), await unlock()];
