import { useEffect, useId, useState, useSyncExternalStore } from 'react';

/** A value that changes outside of React and is drawn by whoever listens. */
export class Signal<T> {
  private listeners = new Set<() => void>();
  constructor(private current: T) {}
  get = () => this.current;
  set = (value: T) => {
    this.current = value;
    for (const listener of [...this.listeners]) listener();
  };
  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };
}

export const useSignal = <T>(signal: Signal<T>): T =>
  useSyncExternalStore(signal.subscribe, signal.get, signal.get);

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
