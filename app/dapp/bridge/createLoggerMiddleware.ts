import { trackErrorAsAnalytics } from 'app/analytics/EventTracking';
import { AppLogger } from 'app/engine/AppLogger';
import { elapsedSince } from 'kit/controllers/elapsedSince';
import { describeError, type ErrorRecord } from 'kit/rpc/engine/JsonRpcEngine';
import type { EngineRequest, Middleware } from 'kit/rpc/engine/Middleware';

/** A page can ask thousands of times a second, and each report costs more than the request. */
const MOST_IN_A_PERIOD = 30;
const PERIOD = 10_000;

const isRejection = ({ code, message }: ErrorRecord) =>
  code === 4001 || /user (rejected|denied|cancelled)/i.test(message);

/**
 * Logs method, id and outcome. Parameters, results and error messages, which may quote them, are private and left out.
 */
export function createLoggerMiddleware({ origin }: { origin: string }): Middleware {
  let period = { began: 0, count: 0 };

  function report({ id, method, isVexelInternal }: EngineRequest, error?: ErrorRecord) {
    if (elapsedSince(period.began) > PERIOD) period = { began: Date.now(), count: 0 };
    if (++period.count > MOST_IN_A_PERIOD) return;
    const request = { method, id: String(id).slice(0, 64) };
    if (error && isRejection(error))
      trackErrorAsAnalytics('Error in RPC response: User rejected', error.message);
    else if (error)
      AppLogger.error(new Error(`${method} failed with ${error.code}`), {
        message: 'Error in RPC response',
        ...request,
      });
    if (!isVexelInternal) AppLogger.log(`RPC (${origin}):`, request, '->', error ? error.code : 'ok');
  }

  return async (request, next) => {
    try {
      const result = await next(request);
      report(request);
      return result;
    } catch (error) {
      report(request, describeError(error));
      throw error;
    }
  };
}
