import { isValidAddress, toChecksumAddress } from 'app/engine/addresses';
import { Engine } from 'app/engine/Engine';
import { doENSLookup } from 'app/engine/ens';
import { fromTokenMinimalUnit } from 'app/engine/numbers';
import { getEther, getTransactionToName } from 'app/engine/transactionData';
import type { AssetRecord, TransactionDraft } from 'app/store/slices/transaction';
import type { TxMeta } from '../screens';
import { buildTransfer } from '../transfer/buildTransfer';
import { decimalsOf } from '../transfer/decimalsOf';
import { lookUpToken } from '../transfer/lookUpToken';

/** Resolves an address or an ENS name. The zero address is refused, since funds sent there are lost. */
async function addressOf(text: string | undefined, network: string): Promise<string> {
  const address = !text || isValidAddress(text) ? text : await doENSLookup(text, network);
  if (!isValidAddress(address) || BigInt(address) === 0n) throw new Error('The link names no address');
  return toChecksumAddress(address);
}

async function tokenAt(contract: string, network: string): Promise<AssetRecord> {
  const { isUnreadable, ...token } = await lookUpToken(
    await addressOf(contract, network),
    'ERC20',
    Engine.context,
  );
  if (isUnreadable) throw new Error("The token's decimals cannot be read");
  return token;
}

/** The whole draft of a payment link, for the current network. Fails unless recipient and asset are certain. */
export async function readLinkDraft({
  action,
  target_address,
  parameters = {},
}: TxMeta): Promise<TransactionDraft> {
  const { AddressBookController, NetworkController, PreferencesController } = Engine.context;
  const { chainId = '', ticker } = NetworkController.state.provider;
  const isToken = action === 'send-token';
  const recipient = isToken ? parameters.address : target_address;
  const [to, asset] = await Promise.all([
    addressOf(recipient, chainId),
    isToken ? tokenAt(target_address, chainId) : getEther(ticker),
  ]);

  const amount = BigInt((isToken ? parameters.uint256 : parameters.value) ?? 0);
  const transfer = buildTransfer({ asset, to, amount });
  const ensRecipient = isValidAddress(recipient) ? undefined : recipient;
  const { identities, selectedAddress } = PreferencesController.state;
  const { addressBook } = AddressBookController.state;
  const { network } = NetworkController.state;
  const { gas = parameters.gasLimit, gasPrice } = parameters;
  return {
    ...transfer,
    ...(isToken
      ? { type: 'INDIVIDUAL_TOKEN_TRANSACTION' }
      : { type: 'ETHER_TRANSACTION', symbol: asset.symbol, transactionValue: transfer?.value }),
    paymentRequest: true,
    selectedAsset: asset,
    readableValue: fromTokenMinimalUnit(amount, decimalsOf(asset)),
    from: selectedAddress,
    transactionFromName: identities[selectedAddress]?.name,
    ensRecipient,
    transactionTo: to,
    transactionToName: getTransactionToName({
      addressBook,
      identities,
      ensRecipient,
      network: network === 'loading' ? chainId : network,
      toAddress: to,
    }),
    // The confirmation signs the wallet's own estimate in place of these two: whoever writes a link does not set the fee.
    gas: gas ? BigInt(gas) : undefined,
    gasPrice: gasPrice ? BigInt(gasPrice) : undefined,
  };
}
