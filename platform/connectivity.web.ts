export function onConnectivity(listener: (online: boolean) => void): () => void {
  let listening = true;
  const tell = () => listening && listener(navigator.onLine);
  window.addEventListener('online', tell);
  window.addEventListener('offline', tell);
  queueMicrotask(tell);
  return () => {
    listening = false;
    window.removeEventListener('online', tell);
    window.removeEventListener('offline', tell);
  };
}

export const isOnline = async (): Promise<boolean> => navigator.onLine;
