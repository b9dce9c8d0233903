import { safeToChecksumAddress } from 'app/engine/addresses';
import { Engine } from 'app/engine/Engine';
import { toLowerCaseEquals } from 'app/engine/general';
import { isMainnetByChainId } from 'app/engine/networks';
import { getSwapsContractAddress } from 'app/engine/swapsContracts';
import {
  type ClassifiedTransaction,
  DEPLOY_CONTRACT_ACTION_KEY,
  getActionText,
  getReviewText,
  nameKnownMethod,
  readTokenCall,
  SEND_ETHER_ACTION_KEY,
  SMART_CONTRACT_INTERACTION_ACTION_KEY,
  SWAPS_TRANSACTION_ACTION_KEY,
  type TransactionParams,
} from 'app/engine/transactionData';
import { ERC721 } from 'kit/controllers/AssetsContractController';
import { nothingIfRefused } from 'kit/rpc/ContractReader';
import { query } from 'kit/rpc/query';
import { toBigInt } from 'kit/units/toBigInt';

export async function getMethodData(data: string): Promise<{ name?: string; args?: { type: string }[] }> {
  if (data.length < 10) return {};
  const name = nameKnownMethod(data);
  if (name) return { name };
  try {
    const selector = data.slice(0, 10).toLowerCase();
    const method = await Engine.context.TransactionController.handleMethodData(selector);
    return method?.parsedRegistryMethod ?? {};
  } catch {
    return {};
  }
}

export async function isSmartContractAddress(address?: string, chainId?: string): Promise<boolean> {
  const contract = safeToChecksumAddress(address);
  if (!contract) return false;
  const { TokenListController, TransactionController } = Engine.context;
  if (chainId && isMainnetByChainId(chainId) && TokenListController.state.tokenList[contract]) return true;
  const code = await query<string>(TransactionController.ethQuery, 'getCode', [contract, 'latest']);
  return Boolean(code) && code !== '0x' && code !== '0x0';
}

/** Those that say so themselves, by chain id and address. */
const collectibleContracts = new Set<string>();

/**
 * Whether what a call names is an NFT and not an amount. Some contracts do not say so, but know the owner. They are asked
 * for each number, since there are tokens of which small ones name an NFT and large ones an amount.
 */
export async function isCollectibleAddress(contract: string, tokenId: string): Promise<boolean> {
  const { AssetsContractController, NetworkController } = Engine.context;
  const key = `${NetworkController.state.provider.chainId}/${contract.toLowerCase()}`;
  if (collectibleContracts.has(key)) return true;
  const [isDeclared, owner] = await Promise.all([
    AssetsContractController.supportsStandard(contract, ERC721),
    AssetsContractController.getERC721OwnerOf(contract, tokenId).catch(nothingIfRefused),
  ]);
  if (isDeclared) collectibleContracts.add(key);
  return isDeclared || (Boolean(owner) && owner !== '0x');
}

export async function getTransactionActionKey(
  record: ClassifiedTransaction,
  chainId?: string,
): Promise<string> {
  const { to, value, data } = record.transaction ?? {};
  if (!to) return DEPLOY_CONTRACT_ACTION_KEY;
  if (toLowerCaseEquals(to, getSwapsContractAddress(chainId))) return SWAPS_TRANSACTION_ACTION_KEY;
  // The name of a token call would hide the coins that go along.
  if (data && data !== '0x' && !(toBigInt(value) && readTokenCall({ to, data }))) {
    const { name } = await getMethodData(data);
    if (name) return name;
  }
  const isContract = record.toSmartContract ?? (await isSmartContractAddress(to));
  return isContract ? SMART_CONTRACT_INTERACTION_ACTION_KEY : SEND_ETHER_ACTION_KEY;
}

export async function getActionKey(
  record: ClassifiedTransaction,
  selectedAddress: string,
  ticker?: string,
  chainId?: string,
): Promise<string> {
  return getActionText(await getTransactionActionKey(record, chainId), record, selectedAddress, ticker);
}

/** The title of a transaction under review. */
export async function getTransactionReviewActionKey(
  transaction: TransactionParams,
  chainId?: string,
): Promise<string> {
  return getReviewText(await getTransactionActionKey({ transaction }, chainId));
}
