import { phone } from './phone';

type Listener = (state: { isConnected: boolean }) => void;
const listeners = new Set<Listener>();

/** The phone finds or loses its network. */
export function setOnline(online: boolean): void {
  phone.online = online;
  listeners.forEach(listener => listener({ isConnected: online }));
}

export default {
  configure: () => {},
  fetch: async () => ({ isConnected: phone.online }),
  addEventListener(listener: Listener) {
    listeners.add(listener);
    listener({ isConnected: phone.online });
    return () => listeners.delete(listener);
  },
};
