/*
 * Answers the swap screens with tokens, sources and quotes, worked out from fixed dollar prices
 * and reads of the chain. onChain turns the chain number in a route into a chain record and
 * answers "not found" where there is no wrapped coin. For a quote, both tokens are read, the
 * amount becomes dollars, each source takes off its part, and the rest becomes units of the
 * destination token. The quoted amount is also encoded into the call to the swap contract, so the
 * two have to agree.
 */
import { encodeFunctionData, erc20Abi, isAddress, maxUint256, toHex, zeroAddress, type Address } from 'viem';
import { toDecimal } from '../../kit/units/Decimal';
import { contractAt } from '../contracts/deploy';
import { SWAPS_CONTRACT, wrappedCoins } from '../contracts/swaps';
import { drawPng } from '../pictures';
import { json, notFound, png, type Handler, type Service, type ServiceRequest } from '../Service';
import type { World, WorldChain, WorldToken } from '../World';
import { moonpaySigning } from './fiat/widgets';
import { dollars } from './prices';

/** The second source pays more and burns more gas, so it is the better one only for larger trades. */
const sources = {
  harbour: { title: 'Harbour', color: '#0474A6', aggType: 'DEX', share: 0.997, gasEstimate: 140_000 },
  reedbed: { title: 'Reedbed', color: '#1B7A31', aggType: 'AGG', share: 0.999, gasEstimate: 260_000 },
};
/**
 * A percentage: a trade of 1,000 dollars loses 8.75 dollars to it.
 */
const FEE = 0.875;
/** In dollars: the smallest trade that gets a quote, and the trade size at which the price would halve. */
const [SMALLEST_TRADE, DEPTH] = [0.01, 100_000];

/**
 * Tokens with an empty symbol are left out, and the wrapped coin comes last.
 */
const listed = (chain: WorldChain) => [
  ...chain.tokens.filter(token => token.symbol),
  wrappedCoins[chain.chainId],
];

/** Any token on the chain, listed or not. */
async function readToken(chain: WorldChain, address: string | null): Promise<WorldToken | undefined> {
  // Without strict, an address passes whatever the case of its letters, so a wrong checksum is no
  // reason to refuse it.
  if (!address || !isAddress(address, { strict: false })) return undefined;
  // The zero address stands for the chain's own coin, which has no contract to ask.
  if (address === zeroAddress) return { address, name: chain.ticker, symbol: chain.ticker, decimals: 18 };
  const token = contractAt(chain, 'ERC20', address);
  // One failed read is enough to give undefined, which the callers turn into status 400 or 422.
  return Promise.all(['name', 'symbol', 'decimals'].map(field => token.read(field))).then(
    ([name, symbol, decimals]) => ({ address, name, symbol, decimals }),
    () => undefined,
  );
}

/**
 * The coin and its wrapped form count as the same thing: both take the price of the ticker, and a
 * trade between them is a wrapping.
 */
const isCoin = (chain: WorldChain, { address }: WorldToken) =>
  [zeroAddress, wrappedCoins[chain.chainId].address.toLowerCase()].includes(address.toLowerCase());

const priceOf = (chain: WorldChain, token: WorldToken): number | undefined =>
  dollars[(isCoin(chain, token) ? chain.ticker : token.symbol).toLowerCase()];

async function quotes(chain: WorldChain, { query }: ServiceRequest) {
  const [source, destination] = await Promise.all(
    ['sourceToken', 'destinationToken'].map(name => readToken(chain, query.get(name))),
  );
  const [sourceAmount, from] = [query.get('sourceAmount') ?? '', query.get('walletAddress') ?? ''];
  // The amount must be digits only, in the token's smallest unit. This also refuses an empty one
  // and keeps BigInt below from throwing.
  if (!source || !destination || !/^\d+$/.test(sourceAmount) || !isAddress(from, { strict: false }))
    return json({ error: 'Bad request' }, 400);

  const coin = dollars[chain.ticker.toLowerCase()];
  const [sourcePrice, destinationPrice] = [priceOf(chain, source), priceOf(chain, destination)];
  // A token without a market price is traded at one dollar.
  const given = toDecimal(sourceAmount)
    .shiftedBy(-source.decimals)
    .times(sourcePrice ?? 1);
  const isWrapping = isCoin(chain, source) && isCoin(chain, destination);
  const { abi } = contractAt(chain, 'Swaps', SWAPS_CONTRACT);

  const quote = ([aggregator, { aggType, share, gasEstimate }]: [string, typeof sources.harbour]) => {
    // The part of the value that survives. For 1,000 dollars, Harbour keeps 0.997 × 0.99125 /
    // 1.01, about 0.9785, and Reedbed about 0.9805. At 100,000 dollars the divisor reaches 2.
    // Wrapping loses nothing.
    const kept = isWrapping ? 1 : (share * (1 - FEE / 100)) / (1 + given.toNumber() / DEPTH);
    const got = given.times(kept);
    // Ten dollars of a token with 6 decimals and a price of 2 become 5000000 units. The result is
    // cut to a whole number in plain digits, as BigInt cannot read a fraction or an exponent.
    const destinationAmount = got
      .shiftedBy(destination.decimals)
      .div(destinationPrice ?? 1)
      .toFixed(0, 1);
    const args = [source.address, BigInt(sourceAmount), destination.address, BigInt(destinationAmount)];
    // Only the chain's own coin travels as the value of the transaction. For a token the value is
    // zero, and the answer carries an approval instead.
    const value = toHex(source.address === zeroAddress ? BigInt(sourceAmount) : 0);
    // The ratio is what was given over what is got, and it picks the bucket below. With Harbour,
    // 1,000 dollars give about 1.02 and "low", 10,000 about 1.11 and "medium", 20,000 about 1.21
    // and "high".
    const [ratio, maxGas] = [1 / kept, gasEstimate * 2];
    const data = encodeFunctionData({ abi, functionName: 'swap', args });
    return {
      ...{ aggregator, sourceAmount, destinationAmount, gasEstimate, gasMultiplier: 1.5, maxGas },
      aggType: isWrapping ? 'CONTRACT' : aggType,
      slippage: Number(query.get('slippage')),
      fee: isWrapping ? 0 : FEE,
      trade: { from, to: SWAPS_CONTRACT, data, value, gas: toHex(maxGas) },
      fetchTime: 40,
      destinationTokenRate: destinationPrice ? destinationPrice / coin : null,
      priceSlippage:
        sourcePrice && destinationPrice
          ? {
              bucket: ratio > 1.15 ? 'high' : ratio > 1.05 ? 'medium' : 'low',
              ratio,
              calculationError: '',
              sourceAmountInETH: given.div(coin).toFixed(),
              destinationAmountInETH: got.div(coin).toFixed(),
            }
          : { calculationError: 'No market price' },
    };
  };
  // A trade below one cent gets an empty list rather than an error. Wrapping gets one quote, since
  // both sources would offer the same amount.
  const asked = given.lt(SMALLEST_TRADE) ? [] : Object.entries(sources).slice(0, isWrapping ? 1 : undefined);
  return {
    refreshSeconds: 30,
    approval: source.address === zeroAddress ? null : approval(from, source.address),
    quotes: asked.map(quote),
  };
}

const approval = (from: Address, token: Address) => ({
  from,
  to: token,
  data: encodeFunctionData({ abi: erc20Abi, functionName: 'approve', args: [SWAPS_CONTRACT, maxUint256] }),
  value: '0x0',
  gas: toHex(60_000),
});

/** Tokens and quotes on chains 1 and 56. Only one source knows SIX; trades above 4,000 dollars move the price. */
export function swaps({ chains, url }: World): Service {
  const onChain =
    (answer: (chain: WorldChain, request: ServiceRequest) => unknown): Handler =>
    request => {
      // A chain that is not a number becomes NaN, finds no wrapped coin and ends as "not found".
      const chainId = Number(request.params.chain);
      return wrappedCoins[chainId] ? answer(chains[chainId], request) : notFound();
    };
  const withIcon = (token: WorldToken) => ({
    ...token,
    iconUrl: `${url}/backend/apps/static/app-images/${token.address}.png`,
  });
  return {
    routes: {
      // Buying with fiat money has its pages signed on this host.
      ...moonpaySigning,
      'GET /status': () => ({ 1: { mobile_active: true }, 56: true }),
      'GET /networks/:chain/tokens': onChain(chain =>
        listed(chain).map(token => {
          // This relies on the order of the sources: SIX gets Harbour alone and one occurrence,
          // other tokens get both sources and two.
          const aggregators = Object.keys(sources).slice(0, token.symbol === 'SIX' ? 1 : undefined);
          return { ...withIcon(token), occurrences: aggregators.length, aggregators };
        }),
      ),
      'GET /networks/:chain/top': onChain(chain => listed(chain).map(({ address }) => ({ address }))),
      'GET /networks/:chain/sources': onChain(() =>
        Object.fromEntries(
          Object.entries(sources).map(([id, { title, color }]) => [
            id,
            { title, color, iconPng: `${url}/swaps/logos/${id}` },
          ]),
        ),
      ),
      'GET /networks/:chain/token': onChain(async (chain, { query }) => {
        const token = await readToken(chain, query.get('address'));
        return token ? withIcon(token) : json({ error: 'No token contract' }, 422);
      }),
      'GET /networks/:chain/quotes': onChain(quotes),
      'GET /logos/:id': ({ params: { id } }) => png(drawPng({ name: id, text: id, width: 150, height: 60 })),
    },
  };
}
