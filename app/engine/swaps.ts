import { useMemo } from 'react';
import { AppDefaults } from 'app/engine/AppDefaults';
import { getSwapsContractAddress } from 'app/engine/swapsContracts';
import { strings } from 'app/i18n/strings';
import { NATIVE_SWAPS_TOKEN_ADDRESS } from 'kit/swaps/nativeSwapsToken';
import { type Decimal, toDecimal } from 'kit/units/Decimal';

export { NATIVE_SWAPS_TOKEN_ADDRESS };
const SWAPS_TESTNET_CHAIN_ID = '1337';

export interface SwapsTokenInfo {
  address: string;
  symbol: string;
  decimals: number;
  name?: string;
  iconUrl?: string;
  occurrences?: number;
  aggregators?: readonly string[];
}

export interface QuotesParams {
  sourceTokenAddress: string;
  destinationTokenAddress: string;
  /** Minimal units, decimal text. */
  sourceAmount: string;
  /** Per cent. */
  slippage: number;
  tokens: SwapsTokenInfo[];
}

export function isSwapsAllowed(chainId: string): boolean {
  const { ACTIVE, ONLY_MAINNET } = AppDefaults.SWAPS;
  if (!ACTIVE) return false;
  return !!getSwapsContractAddress(chainId) || (!ONLY_MAINNET && chainId === SWAPS_TESTNET_CHAIN_ID);
}

export const isSwapsNativeAsset = (token?: { address: string } | null): boolean =>
  token?.address === NATIVE_SWAPS_TOKEN_ADDRESS;

/** Whether the token is on no list, and was only discovered on chain. */
export const isDynamicToken = (token?: SwapsTokenInfo | null): boolean =>
  token?.occurrences === 1 && token.aggregators?.length === 1 && token.aggregators[0] === 'dynamic';

export const setQuotesNavigationsParams = (
  sourceTokenAddress: string,
  destinationTokenAddress: string,
  sourceAmount: string,
  slippage: number,
  tokens: SwapsTokenInfo[] = [],
): QuotesParams => ({ sourceTokenAddress, destinationTokenAddress, sourceAmount, slippage, tokens });

export const getQuotesNavigationsParams = (route: { params?: Partial<QuotesParams> }) => {
  const { slippage = 1, sourceTokenAddress = '', destinationTokenAddress = '' } = route.params ?? {};
  const { sourceAmount, tokens } = route.params ?? {};
  return { slippage, sourceTokenAddress, destinationTokenAddress, sourceAmount, tokens };
};

/** What the swaps controller takes to ask for quotes. */
export const getFetchParams = ({
  slippage = 1,
  sourceToken,
  destinationToken,
  sourceAmount,
  walletAddress,
}: {
  slippage?: number;
  sourceToken: SwapsTokenInfo;
  destinationToken: SwapsTokenInfo;
  sourceAmount: string;
  walletAddress: string;
}) => ({
  slippage,
  sourceToken: sourceToken.address,
  destinationToken: destinationToken.address,
  sourceAmount,
  walletAddress,
  metaData: { sourceTokenInfo: sourceToken, destinationTokenInfo: destinationToken },
});

type Amount = string | number | bigint | Decimal;

/** How many numerator tokens one denominator token costs, from amounts in minimal units. */
export const useRatio = (
  numerator: Amount,
  numeratorDecimals: number,
  denominator: Amount,
  denominatorDecimals: number,
): Decimal =>
  useMemo(
    () =>
      toDecimal(numerator)
        .div(toDecimal(denominator))
        .shiftedBy(denominatorDecimals - numeratorDecimals),
    [numerator, numeratorDecimals, denominator, denominatorDecimals],
  );

/** Returns the title, the message and the label of the action button. */
export function getErrorMessage(errorKey?: string | null): [string, string, string] {
  const texts = (
    title: string,
    message: string,
    action: string,
    params?: object,
  ): [string, string, string] => [
    strings(`swaps.${title}`),
    strings(`swaps.${message}`, { ...params }),
    strings(`swaps.${action}`),
  ];
  if (errorKey === 'quotes-expired') return texts('quotes_timeout', 'request_new_quotes', 'get_new_quotes');
  if (errorKey === 'quotes-not-available') return texts('quotes_not_available', 'try_adjusting', 'try_again');
  const error = errorKey || 'error-not-provided';
  return texts('error_fetching_quote', 'unexpected_error', 'try_again', { error });
}

const sourceTexts: Record<string, string> = { DEX: 'dex', RFQ: 'rfq', CONTRACT: 'cnt', CNT: 'cnt' };

/** Three pieces of one sentence; the second one stands out. */
export const getQuotesSourceMessage = (type: string): [string, string, string] => {
  const text = (piece: number) =>
    strings(`swaps.quote_source_${Object.hasOwn(sourceTexts, type) ? sourceTexts[type] : 'agg'}.${piece}`);
  return [text(1), text(2), text(3)];
};
