import { useEffect, useState } from 'react';

type Load<Value> = () => Promise<Value>;

const loaded = new WeakMap<Load<unknown>, unknown>();

/**
 * What `load` gives, once it is there; at once from the second use on. A failure goes to the nearest error boundary.
 * In place of Suspense, which holds back what has arrived for 300 ms: screens inside screens would add that up.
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
