/*
 * Answers lookups that a wallet makes about tokens, hosts, contract methods and chains. The method
 * table is computed once at load from readable signatures, while tokens and chains are taken from
 * the world at each request. Unknown chains and selectors get a not-found reply.
 */
import { toFunctionSelector } from 'viem';
import { notFound, type Service } from '../Service';
import type { World } from '../World';

/**
 * Keyed by four-byte selector. The two safeTransferFrom overloads keep separate entries because
 * their argument types differ, although their titles are equal.
 */
const methods = Object.fromEntries(
  [
    'transfer(address,uint256)',
    'approve(address,uint256)',
    'transferFrom(address,address,uint256)',
    'safeTransferFrom(address,address,uint256)',
    'safeTransferFrom(address,address,uint256,bytes)',
    'setApprovalForAll(address,bool)',
    'mint(address,uint256)',
    'deposit()',
    'withdraw(uint256)',
    'multicall(bytes[])',
    'lock(uint256,uint256)',
    'unlock(uint256)',
  ].map(signature => {
    // The match is asserted, so a malformed signature in the list would throw while the module
    // loads.
    const [, name, types] = /^(\w+)\((.*)\)$/.exec(signature)!;
    // "safeTransferFrom" reads "Safe Transfer From".
    const title = name.replace(/([A-Z])/g, ' $1').replace(/^./, letter => letter.toUpperCase());
    // Splitting the empty list of "deposit()" yields one empty string, which the filter drops.
    // Commas are cut blindly, so a signature with a tuple argument would need a real parser here.
    const args = types.split(',').filter(Boolean);
    return [toFunctionSelector(signature), { name: title, args: args.map(type => ({ type })) }];
  }),
);

/** Tokens, dangerous hosts, method names and chains. */
export const lists = ({ chains, url, secureUrl }: World): Service => ({
  routes: {
    'GET /networks/:chain/tokens': ({ params }) =>
      chains[Number(params.chain)]?.tokens
        .filter(token => token.symbol)
        .map(token => ({
          ...token,
          iconUrl: `${url}/backend/apps/static/app-images/${token.address}.png`,
          occurrences: 5,
          aggregators: ['Harbour List', 'Open Tokens'],
        })) ?? notFound(),
    'GET /hosts.json': () => ({
      blocked: ['bad.test', 'bad.localhost', 'xn--bcher-kva.localhost'],
      allowed: ['good.test'],
    }),
    'GET /methods/:selector': ({ params }) => methods[params.selector.toLowerCase()] ?? notFound(),
    'GET /chains.json': () =>
      Object.values(chains).map(({ chainId, name, ticker }) => ({
        chainId,
        name,
        nativeCurrency: { name: ticker, symbol: ticker, decimals: 18 },
        rpc: [`${secureUrl}/chain${chainId}`],
        explorers: [{ url: `${secureUrl}/explorer/${chainId}` }],
      })),
  },
});
