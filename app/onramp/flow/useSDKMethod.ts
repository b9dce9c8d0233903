import { useCallback, useEffect, useMemo, useState } from 'react';
import { AppLogger } from 'app/engine/AppLogger';
import type { RegionsService } from '../client/SDK';
import { messageOf } from '../parts/messageOf';
import { useFiatOnRampSDK } from './FiatOnRampSDKProvider';

type Maybe<Args> = { [Place in keyof Args]: Args[Place] | null | undefined };

interface QueryState<Data> {
  data?: Data;
  /** The failure's message. */
  error?: string;
  /** Also while the service or an argument is still missing. */
  isFetching: boolean;
}

/**
 * Calls a method of the regions service once all its arguments are set, and again when one changes or the returned
 * reload function is called. Only the result of the latest call is returned.
 */
export function useSDKMethod<Method extends keyof RegionsService>(
  method: Method,
  ...args: Maybe<Parameters<RegionsService[Method]>>
) {
  type Data = Awaited<ReturnType<RegionsService[Method]>>;
  const { sdk } = useFiatOnRampSDK();
  const [attempt, setAttempt] = useState(0);
  const argsText = JSON.stringify(args);
  const question = useMemo(() => ({ args: JSON.parse(argsText) as unknown[], attempt }), [argsText, attempt]);
  const [answer, setAnswer] = useState<{ question: object; data?: Data; error?: string }>();

  useEffect(() => {
    if (!sdk || !question.args.every(Boolean)) return undefined;
    let isLatest = true;
    (sdk[method] as (...given: unknown[]) => Promise<Data>)(...question.args).then(
      data => isLatest && setAnswer({ question, data }),
      (error: unknown) => {
        void AppLogger.error(error, `useSDKMethod::${method} failed`);
        if (isLatest) setAnswer({ question, error: messageOf(error) });
      },
    );
    return () => {
      isLatest = false;
    };
  }, [sdk, method, question]);

  const current = answer?.question === question ? answer : undefined;
  const state: QueryState<Data> = { data: current?.data, error: current?.error, isFetching: !current };
  const query = useCallback(() => setAttempt(count => count + 1), []);
  return [state, query] as const;
}
