import { useEffect, useId, useState } from 'react';
import type { Signal } from 'kit/controllers/Signal';
import { useSignal } from '../../hooks/useSignal';

/** Whether this host was mounted last. Only that one renders, because a modal covers the hosts below it. */
export function useIsTopHost(hosts: Signal<readonly string[]>): boolean {
  const id = useId();
  const [mountId] = useState(() => `${id}-${Math.random()}`);
  useEffect(() => {
    hosts.set([...hosts.get(), mountId]);
    return () => hosts.set(hosts.get().filter(other => other !== mountId));
  }, [hosts, mountId]);
  return useSignal(hosts).at(-1) === mountId;
}
