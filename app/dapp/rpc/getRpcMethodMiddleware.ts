/*
 * Builds the middleware that answers the calls of one page or peer. A request first gets a missing
 * block tag filled in and is then looked up in a table whose methods are bound to the requester.
 * The reading methods answer even while the wallet is locked, and the rest of the table waits
 * until it is open. A method that the table lacks reaches `next` only if `isNodeMethod` lets it
 * through.
 */
import { blockTagParamIndex } from 'app/engine/networks';
import { type EngineRequest, fromTable, type Middleware } from 'kit/rpc/engine/Middleware';
import { methodNotFound } from 'kit/rpc/errors';
import { belowTheLock } from './askUser';
import { isNodeMethod } from './isNodeMethod';
import { accountMethods } from './methods/accountMethods';
import { homePageMethods } from './methods/homePageMethods';
import { readingMethods } from './methods/readingMethods';
import { signingMethods } from './methods/signingMethods';
import { wallet_addEthereumChain } from './methods/wallet_addEthereumChain';
import { wallet_scanQRCode } from './methods/wallet_scanQRCode';
import { wallet_switchEthereumChain } from './methods/wallet_switchEthereumChain';
import { wallet_watchAsset } from './methods/wallet_watchAsset';
import type { Requester } from './Requester';

/** Pages may leave out the block, which many nodes insist on. */
function withBlockTag(request: EngineRequest): EngineRequest {
  const position = blockTagParamIndex(request);
  const { params } = request;
  if (position === undefined || !Array.isArray(params) || params[position] !== undefined) return request;
  // Works on copies, so the caller's request keeps its own parameters. With position 1, `["0xab"]`
  // becomes `["0xab", "latest"]`. Only an undefined entry counts as left out; an explicit null is
  // passed on.
  return { ...request, params: Object.assign([...params], { [position]: 'latest' }) };
}

/** Handles the methods that the wallet answers itself. Others are passed to the node if `isNodeMethod` allows them. */
export function getRpcMethodMiddleware(requester: Requester): Middleware {
  const answer = fromTable({
    ...readingMethods(requester),
    ...belowTheLock({
      ...accountMethods(requester),
      ...signingMethods(requester),
      ...homePageMethods(requester),
      wallet_addEthereumChain: request => wallet_addEthereumChain(requester, request),
      wallet_switchEthereumChain: request => wallet_switchEthereumChain(requester, request),
      wallet_watchAsset: request => wallet_watchAsset(requester, request),
      wallet_scanQRCode: request => wallet_scanQRCode(requester, request),
    }),
  });
  return (request, next) =>
    answer(withBlockTag(request), async passed => {
      if (!isNodeMethod(passed.method)) throw methodNotFound();
      return next(passed);
    });
}
