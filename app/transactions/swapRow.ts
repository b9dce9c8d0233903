import { renderFullAddress, safeToChecksumAddress } from 'app/engine/addresses';
import {
  addCurrencySymbol,
  balanceToFiatNumber,
  fromTokenMinimalUnit,
  renderFromTokenMinimalUnit,
  renderFromWei,
} from 'app/engine/numbers';
import { isSwapsNativeAsset } from 'app/engine/swaps';
import { isUnlimited, TRANSACTION_TYPES } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import { toBigInt } from 'kit/units/toBigInt';
import { addFiatNumbers, readFigures } from './figures';
import type {
  RowArguments,
  SwapsTransactionRecord,
  TransactionDetails,
  TransactionElement,
} from './rowTypes';

/** A swap that failed or was cancelled has no title of its own: its notice says so in the usual words. */
const noticePhases: Record<string, string | undefined> = { submitted: 'pending', confirmed: 'confirmed' };

/** A swap or its approval; nothing for any other transaction, or when its tokens are not known. */
export function readSwap(args: RowArguments): [TransactionElement, TransactionDetails] | undefined {
  const { tx, swapsTransactions = {}, swapsTokens, contractExchangeRates = {}, assetSymbol } = args;
  const { conversionRate, currentCurrency } = args;
  const record = swapsTransactions[tx.id] ?? {};
  const { sourceToken, destinationToken, sourceAmount } = record;
  // The record's own names come first: the list is gone after a restart, and never holds a pasted token.
  const named = ({ address, symbol, decimals }: SwapsTransactionRecord['sourceToken'] = {}) =>
    address && symbol && decimals !== undefined
      ? { address, symbol, decimals }
      : swapsTokens?.find(token => token.address === address);
  const [source, destination] = [named(sourceToken), named(destinationToken)];
  if (!source || !(destination || destinationToken?.swaps)) return undefined;

  const figures = readFigures(args, record.gasUsed ?? tx.transaction.gas);
  const { ticker, fee, feeText, feeFiatNumber } = figures;
  const isSwap = record.action === 'swap';

  const received = toBigInt(record.receivedDestinationAmount) || toBigInt(record.destinationAmount);
  const fiatNumber = (amount: string | bigint | undefined, token?: { address: string; decimals: number }) => {
    if (!token || !conversionRate) return undefined;
    const rate = isSwapsNativeAsset(token) ? 1 : contractExchangeRates[safeToChecksumAddress(token.address)!];
    return rate
      ? balanceToFiatNumber(fromTokenMinimalUnit(amount, token.decimals), conversionRate, rate)
      : undefined;
  };
  const fiat = (number?: number) =>
    number === undefined ? undefined : addCurrencySymbol(number, currentCurrency);
  const sourceFiat = fiatNumber(sourceAmount, source);
  const totalFiat = sourceFiat === undefined ? undefined : addFiatNumbers(sourceFiat, feeFiatNumber);
  const sourceText = sourceAmount
    ? `${renderFromTokenMinimalUnit(sourceAmount, source.decimals)} ${source.symbol}`
    : undefined;
  const destinationText =
    destination && `${renderFromTokenMinimalUnit(received, destination.decimals)} ${destination.symbol}`;

  const total = () => {
    if (!sourceText) return feeText;
    // Only what is the network's own coin can be added to the fee.
    if (isSwapsNativeAsset(source)) return `${renderFromWei(toBigInt(sourceAmount) + fee)} ${ticker}`;
    return `${sourceText} + ${feeText}`;
  };
  const params = {
    sourceToken: source.symbol,
    destinationToken: destination?.symbol,
    upTo: isUnlimited(toBigInt(record.upTo), source.decimals)
      ? strings('spend_limit_edition.unlimited')
      : renderFromTokenMinimalUnit(record.upTo, source.decimals),
  };
  const kind = isSwap ? 'swap' : 'approve';
  const phase = noticePhases[tx.status];
  const titles = {
    actionKey: strings(`swaps.transaction_label.${kind}`, params),
    notificationKey: phase && strings(`swaps.notification_label.${kind}_${phase}`, params),
  };
  const amounts = () => {
    if (!isSwap) return {};
    return assetSymbol && assetSymbol !== source.symbol
      ? { value: `+${destinationText}`, fiatValue: fiat(fiatNumber(received, destination)) }
      : { value: `-${sourceText}`, fiatValue: fiat(sourceFiat) };
  };
  const parties = {
    renderFrom: renderFullAddress(tx.transaction.from),
    renderTo: renderFullAddress(tx.transaction.to),
  };
  return [
    {
      ...parties,
      ...titles,
      ...amounts(),
      transactionType: isSwap ? TRANSACTION_TYPES.SITE_INTERACTION : TRANSACTION_TYPES.APPROVE,
    },
    {
      ...parties,
      transactionHash: tx.transactionHash,
      renderValue: sourceText ?? `0 ${ticker}`,
      renderGas: Number(figures.renderGas),
      renderGasPrice: figures.renderGasPrice,
      renderTotalGas: feeText,
      ...figures.summary([isSwap ? sourceText : `0 ${ticker}`, fiat(sourceFiat)], [total(), fiat(totalFiat)]),
    },
  ];
}
