import { useSyncExternalStore } from 'react';
import type { Signal } from 'kit/controllers/Signal';

export const useSignal = <T>(signal: Signal<T>): T =>
  useSyncExternalStore(signal.subscribe, signal.get, signal.get);
