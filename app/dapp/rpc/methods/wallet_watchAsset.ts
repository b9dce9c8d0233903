import { Engine } from 'app/engine/Engine';
import type { TokenInput } from 'kit/controllers/TokensController';
import { clipLabel } from 'kit/rpc/clipLabel';
import { type EngineRequest, isRecord, listOf } from 'kit/rpc/engine/Middleware';
import { invalidParams } from 'kit/rpc/errors';
import { askUser } from '../askUser';
import { rejectedByUser } from '../permissions';
import type { Requester } from '../Requester';

/** The image is saved with the token, so its URL's scheme and length are restricted. */
const isImage = (image: unknown) =>
  typeof image === 'string' && image.length <= 50_000 && /^(https?:\/\/|ipfs:\/\/|data:image\/)/i.test(image);

export async function wallet_watchAsset(requester: Requester, request: EngineRequest): Promise<true> {
  // Some libraries can send params only as an array.
  const suggestion = isRecord(request.params) ? request.params : listOf(request)[0];
  if (!isRecord(suggestion) || !isRecord(suggestion.options))
    throw invalidParams('Expected an object with "type" and "options".');
  const { address, symbol, decimals, image } = suggestion.options;
  const asset = {
    address,
    symbol: typeof symbol === 'string' ? clipLabel(symbol) : undefined,
    decimals,
    image: isImage(image) ? image : undefined,
  } as TokenInput;
  await askUser(requester, async id => {
    const { result } = await Engine.context.TokensController.watchAsset(asset, String(suggestion.type), {
      id,
      origin: requester.hostname,
      meta: requester.getPageMeta(),
    }).catch((error: Error) => {
      throw invalidParams(error.message);
    });
    await result.catch(() => {
      throw rejectedByUser();
    });
  });
  return true;
}
