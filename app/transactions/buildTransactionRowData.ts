import { renderFullAddress, safeToChecksumAddress } from 'app/engine/addresses';
import { Engine } from 'app/engine/Engine';
import { toLowerCaseEquals } from 'app/engine/general';
import {
  addCurrencySymbol,
  balanceToFiat,
  balanceToFiatNumber,
  fromTokenMinimalUnit,
  renderFromTokenMinimalUnit,
  renderFromWei,
  weiToFiat,
} from 'app/engine/numbers';
import {
  APPROVE_ACTION_KEY,
  DEPLOY_CONTRACT_ACTION_KEY,
  getActionText,
  readSoleCall,
  renderPieces,
  SEND_ETHER_ACTION_KEY,
  SEND_TOKEN_ACTION_KEY,
  SMART_CONTRACT_INTERACTION_ACTION_KEY,
  TRANSACTION_TYPES,
  type TokenCall,
  TRANSFER_FROM_ACTION_KEY,
} from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import { toBigInt } from 'kit/units/toBigInt';
import { addFiatNumbers, type Figures, readFigures, withFee } from './figures';
import { lookUpKind } from './lookUpKind';
import type {
  RowArguments,
  TransactionDetails,
  TransactionElement,
  TransactionRowData as Row,
  TransactionType,
} from './rowTypes';
import { readSwap } from './swapRow';

/**
 * How a transaction is shown: its row in a list, and its details. The kind is chosen by what the transaction does,
 * never by a text. Fails when the node cannot tell what it does, or when its call data are broken.
 */
export async function buildTransactionRowData(args: RowArguments): Promise<Row> {
  const { tx, selectedAddress, ticker, chainId } = args;
  const swap = readSwap(args);
  if (swap) return swap;
  const { key, isCollectible } = await lookUpKind(tx, chainId, Boolean(findToken(args)));
  const title = getActionText(key, tx, selectedAddress, ticker);
  const figures = readFigures(args);
  if (tx.isTransfer) return readTransfer(args, figures, title);
  switch (key) {
    case SEND_TOKEN_ACTION_KEY:
    case TRANSFER_FROM_ACTION_KEY: {
      const call = readSoleCall(tx.transaction);
      if (!call) throw new Error('The call data do not hold what their method needs');
      return readMove(args, figures, title, call, isCollectible);
    }
    case DEPLOY_CONTRACT_ACTION_KEY:
      return readDeployment(args, figures, title);
    default:
      return readCoin(args, figures, title, key);
  }
}

/** Builds a row from the record alone, so that a transaction is shown even when the node is unreachable. */
export function buildPlainRowData(args: RowArguments): Row {
  const { tx, selectedAddress, ticker } = args;
  const hasData = (tx.transaction.data ?? '0x') !== '0x';
  const key = hasData ? SMART_CONTRACT_INTERACTION_ACTION_KEY : SEND_ETHER_ACTION_KEY;
  const read = tx.isTransfer ? readTransfer : readCoin;
  return read(args, readFigures(args), getActionText(key, tx, selectedAddress, ticker), key);
}

const findToken = ({ tx, tokens }: RowArguments) => tokens?.[safeToChecksumAddress(tx.transaction.to) ?? ''];

function coinFigures(args: RowArguments, { ticker, fee, isSender, summary }: Figures) {
  const { tx, selectedAddress, conversionRate, currentCurrency } = args;
  const amount = toBigInt(tx.transaction.value);
  const inCoins = (wei: bigint) => `${renderFromWei(wei)} ${ticker}`;
  const inFiat = (wei: bigint) => weiToFiat(wei, conversionRate, currentCurrency);
  const total = amount + fee;
  return {
    isReceived: !isSender && renderFullAddress(tx.transaction.to) === selectedAddress,
    amountText: inCoins(amount),
    amountFiat: inFiat(amount),
    lines: summary([inCoins(amount), inFiat(amount)], [inCoins(total), inFiat(total)]),
  };
}

function readCoin(args: RowArguments, figures: Figures, title: string, key: string): Row {
  const { tx } = args;
  const { isReceived, amountText, amountFiat, lines } = coinFigures(args, figures);
  const renderFrom = renderFullAddress(tx.transaction.from);
  const renderTo = renderFullAddress(tx.transaction.to);
  const token = Engine.context.TokenListController.state.tokenList[renderTo]?.symbol;

  let transactionType: TransactionType | undefined;
  if (key === APPROVE_ACTION_KEY) transactionType = TRANSACTION_TYPES.APPROVE;
  else if (key !== SEND_ETHER_ACTION_KEY) transactionType = TRANSACTION_TYPES.SITE_INTERACTION;
  else if (figures.isSender) transactionType = TRANSACTION_TYPES.SENT;
  else if (isReceived) transactionType = TRANSACTION_TYPES.RECEIVED;

  return [
    {
      renderFrom,
      renderTo,
      actionKey: token ? `${token} ${title}` : title,
      value: amountText,
      fiatValue: amountFiat,
      transactionType,
    },
    {
      renderFrom,
      renderTo,
      transactionHash: tx.transactionHash,
      renderValue: amountText,
      renderGas: figures.renderGas,
      renderGasPrice: figures.renderGasPrice,
      renderTotalGas: figures.feeText,
      transactionType,
      ...lines,
    },
  ];
}

function readDeployment(args: RowArguments, figures: Figures, title: string): Row {
  const { amountText, lines } = coinFigures(args, figures);
  const parties = {
    renderFrom: renderFullAddress(args.tx.transaction.from),
    renderTo: strings('transactions.to_contract'),
  };
  return [
    {
      ...parties,
      actionKey: title,
      value: figures.feeText,
      fiatValue: figures.feeFiat,
      contractDeployment: true,
      transactionType: TRANSACTION_TYPES.SITE_INTERACTION,
    },
    {
      ...parties,
      transactionHash: args.tx.transactionHash,
      renderValue: amountText,
      renderGas: figures.renderGas,
      renderGasPrice: figures.renderGasPrice,
      renderTotalGas: figures.feeText,
      ...lines,
    },
  ];
}

interface ShownToken {
  address: string;
  symbol: string;
  decimals: number;
}

function tokenFigures(
  { conversionRate, currentCurrency, contractExchangeRates = {} }: RowArguments,
  amount: bigint,
  token: ShownToken | undefined,
) {
  const rate = token && conversionRate ? contractExchangeRates[token.address] : undefined;
  const balance = fromTokenMinimalUnit(amount, token?.decimals ?? 0);
  return {
    amountText: token
      ? `${renderFromTokenMinimalUnit(amount, token.decimals)} ${token.symbol}`
      : strings('transaction.value_not_available'),
    fiat: rate ? balanceToFiat(balance, conversionRate, rate, currentCurrency) : undefined,
    fiatNumber: rate ? balanceToFiatNumber(balance, conversionRate, rate) : 0,
  };
}

function tokenLines(
  { currentCurrency }: RowArguments,
  { amountText, fiat, fiatNumber }: ReturnType<typeof tokenFigures>,
  { feeText, feeFiat, feeFiatNumber, summary }: Omit<Figures, 'isSender'>,
) {
  const total = fiat && addFiatNumbers(fiatNumber, feeFiatNumber);
  return summary(
    [amountText, fiat],
    [withFee(amountText, feeText), total ? addCurrencySymbol(total, currentCurrency) : undefined],
    [feeText, feeFiat],
  );
}

/** A token transfer that the explorer has told of. */
function readTransfer(args: RowArguments, figures: Figures, title: string): Row {
  const { tx } = args;
  const { contractAddress = '', symbol = '', decimals = 0 } = tx.transferInformation ?? {};
  const token = { address: safeToChecksumAddress(contractAddress) ?? '', symbol, decimals };
  const shown = tokenFigures(args, toBigInt(tx.transaction.value), token);
  const common = {
    renderFrom: renderFullAddress(tx.transaction.from),
    renderTo: renderFullAddress(tx.transaction.to),
    transactionType: figures.isSender ? TRANSACTION_TYPES.SENT_TOKEN : TRANSACTION_TYPES.RECEIVED_TOKEN,
  };
  return [
    { ...common, actionKey: title, value: shown.amountText, fiatValue: shown.fiat, isIncomingTransfer: true },
    {
      ...common,
      transactionHash: tx.transactionHash,
      renderValue: shown.amountText,
      renderTotalGas: figures.feeText,
      ...tokenLines(args, shown, figures),
    },
  ];
}

/** A call that moves tokens or one collectible, of the sender or of the owner that it names. */
function readMove(
  args: RowArguments,
  figures: Figures,
  title: string,
  call: TokenCall,
  isCollectible: boolean,
): Row {
  const renderFrom = renderFullAddress(call.owner ?? args.tx.transaction.from);
  const moved = { ...figures, isSender: renderFrom === args.selectedAddress };
  const [row, details] = isCollectible
    ? readSentCollectible(args, moved, call)
    : readSentToken(args, moved, title, call.amount);
  return [
    { ...row, renderTo: call.party },
    {
      ...details,
      renderFrom,
      renderTo: renderFullAddress(call.party),
      transactionHash: args.tx.transactionHash,
      renderGas: figures.renderGas,
      renderGasPrice: figures.renderGasPrice,
    },
  ];
}

const sentTitle = (unit: string) => strings('transactions.sent_unit', { unit });

type CallRow = [TransactionElement, Pick<TransactionDetails, 'renderValue' | 'renderTotalGas'>];

function readSentToken(args: RowArguments, figures: Figures, title: string, amount: bigint): CallRow {
  const { transaction } = args.tx;
  const token = findToken(args);
  const shown = tokenFigures(args, amount, token);
  return [
    {
      actionKey: token ? sentTitle(token.symbol) : title,
      value: shown.amountText,
      fiatValue: shown.fiat !== undefined && `- ${shown.fiat}`,
      transactionType: figures.isSender ? TRANSACTION_TYPES.SENT_TOKEN : TRANSACTION_TYPES.RECEIVED_TOKEN,
      nonce: transaction.nonce,
    },
    {
      renderTotalGas: figures.feeText,
      renderValue: shown.amountText,
      ...tokenLines(args, shown, figures),
    },
  ];
}

const findContract = ({ tx, collectibleContracts = [] }: RowArguments) =>
  collectibleContracts.find(({ address }) => toLowerCaseEquals(address, tx.transaction.to));

const collectibleLines = ({ feeText, feeFiat, summary }: Figures, idText: string) =>
  summary([idText, idText], [withFee(idText, feeText), feeFiat]);

function readSentCollectible(args: RowArguments, figures: Figures, call: TokenCall): CallRow {
  const contract = findContract(args);
  const pieces = renderPieces(call);
  const id = call.owner ? pieces : `${strings('unit.token_id')} ${call.amount}`;
  const idText = [id, contract?.symbol].filter(Boolean).join(' ');
  return [
    {
      actionKey: contract?.name ? sentTitle(contract.name) : strings('transactions.sent_collectible'),
      value: pieces,
      fiatValue: contract?.symbol,
      transactionType: figures.isSender
        ? TRANSACTION_TYPES.SENT_COLLECTIBLE
        : TRANSACTION_TYPES.RECEIVED_COLLECTIBLE,
    },
    { renderValue: idText, ...collectibleLines(figures, idText) },
  ];
}
