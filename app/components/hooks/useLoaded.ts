import { useEffect, useState } from 'react';

type Load<Value> = () => Promise<Value>;

const loaded = new WeakMap<Load<unknown>, unknown>();

/**
 * Returns the result of `load` once it has resolved, and immediately on later uses. A failure goes to the nearest error
 * boundary. It replaces Suspense, which delays loaded content by 300 ms for each level of nested screens.
 */
export function useLoaded<Value>(load: Load<Value>): Value | undefined {
  const [outcome, setOutcome] = useState<{ failure?: unknown }>();
  const isMissing = !loaded.has(load);
  useEffect(() => {
    if (!isMissing) return;
    load().then(
      value => {
        loaded.set(load, value);
        setOutcome({});
      },
      failure => setOutcome({ failure }),
    );
  }, [load, isMissing]);
  if (outcome?.failure) throw outcome.failure;
  return loaded.get(load) as Value | undefined;
}
