import { UnreadableAnswerError } from 'kit/rpc/errors';
import { HttpNode, withoutCredentials } from 'kit/rpc/HttpNode';

/** Enough for a number or a short text. Pages name such addresses before the user is asked anything. */
const LONGEST_ANSWER = 10_000;

/** Sends one JSON-RPC request with a short answer to a node other than the current one. */
export const jsonRpcRequest = (rpcUrl: string, method: string, params: unknown[] = []): Promise<unknown> =>
  new HttpNode(rpcUrl, undefined, LONGEST_ANSWER).request({ method, params }).catch(error => {
    if (!(error instanceof UnreadableAnswerError)) throw error;
    throw new UnreadableAnswerError(
      `RPC endpoint ${withoutCredentials(rpcUrl)} returned non-object response.`,
    );
  });
