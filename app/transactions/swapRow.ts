import { renderFullAddress, safeToChecksumAddress } from 'app/engine/addresses';
import {
  addCurrencySymbol,
  balanceToFiatNumber,
  fromTokenMinimalUnit,
  renderFromTokenMinimalUnit,
  renderFromWei,
} from 'app/engine/numbers';
import { isSwapsNativeAsset } from 'app/engine/swaps';
import { TRANSACTION_TYPES } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import { toBigInt } from 'kit/units/toBigInt';
import { addFiatNumbers, readFigures } from './figures';
import type { RowArguments, TransactionDetails, TransactionElement } from './rowTypes';

/** A swap or its approval; nothing when its tokens are not known any more. */
export function readSwap(args: RowArguments): [TransactionElement, TransactionDetails] | undefined {
  const { tx, swapsTransactions = {}, swapsTokens, contractExchangeRates = {}, assetSymbol } = args;
  const { conversionRate, currentCurrency } = args;
  const record = swapsTransactions[tx.id] ?? {};
  const { sourceToken, destinationToken, sourceAmount } = record;
  const source = swapsTokens?.find(({ address }) => address === sourceToken?.address);
  const destination = swapsTokens?.find(({ address }) => address === destinationToken?.address);
  if (!source || !(destination || destinationToken?.swaps)) return undefined;

  const figures = readFigures(args, record.gasUsed ?? tx.transaction.gas);
  const { ticker, fee, feeText, feeFiatNumber } = figures;
  const isSwap = record.action === 'swap';
  const destinationSymbol = destination?.symbol ?? destinationToken?.swaps;

  const received = toBigInt(record.receivedDestinationAmount) || toBigInt(record.destinationAmount);
  const fiatNumber = (amount: string | bigint | undefined, token?: { address: string; decimals: number }) => {
    if (!token) return 0;
    const rate = isSwapsNativeAsset(token) ? 1 : contractExchangeRates[safeToChecksumAddress(token.address)!];
    return balanceToFiatNumber(fromTokenMinimalUnit(amount, token.decimals), conversionRate, rate);
  };
  const fiat = (number: number) => addCurrencySymbol(number, currentCurrency);
  const sourceFiat = fiatNumber(sourceAmount, source);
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
  const params = { sourceToken: source.symbol, destinationToken: destinationSymbol };
  const phase = tx.status === 'submitted' ? 'pending' : 'confirmed';
  const titles = isSwap
    ? {
        actionKey: strings('swaps.transaction_label.swap', params),
        notificationKey: strings(`swaps.notification_label.swap_${phase}`, params),
      }
    : {
        actionKey: strings('swaps.transaction_label.approve', {
          ...params,
          upTo: renderFromTokenMinimalUnit(record.upTo, source.decimals),
        }),
        notificationKey: strings(`swaps.notification_label.approve_${phase}`, params),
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
      ...figures.summary(
        [isSwap ? sourceText : `0 ${ticker}`, fiat(sourceFiat)],
        [total(), fiat(addFiatNumbers(sourceFiat, feeFiatNumber))],
      ),
    },
  ];
}
