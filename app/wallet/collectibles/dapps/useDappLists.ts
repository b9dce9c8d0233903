import { useEffect, useRef, useState } from 'react';
import { onAppEvent } from 'app/appEvents';
import { fetchDappLists, placeholderColumns, readCachedDappLists, type DappLists } from './dappLists';

/** Presses on the tab fetch the lists no more often than this. */
const FETCH_PAUSE = 120_000;

/** The hot and the new dapps of a chain: placeholders, then the phone's copy, then what the service says. */
export function useDappLists(chainId: string): Required<DappLists> {
  const [lists, setLists] = useState<DappLists>({});
  const lastClickTabTime = useRef(0);

  useEffect(() => {
    let isCurrent = true;
    const show = (found: DappLists) => isCurrent && setLists(shown => ({ ...shown, ...found }));
    // The copy only fills in: it may come after the service's answer.
    void readCachedDappLists(chainId).then(found => isCurrent && setLists(shown => ({ ...found, ...shown })));
    void fetchDappLists(chainId).then(show);

    const stopListening = onAppEvent('tabbar_dapp_pressed', () => {
      const isDue = Date.now() - lastClickTabTime.current > FETCH_PAUSE;
      if (isDue) lastClickTabTime.current = Date.now();
      void (isDue ? fetchDappLists : readCachedDappLists)(chainId).then(show);
    });
    return () => {
      isCurrent = false;
      stopListening();
    };
  }, [chainId]);

  return { hotList: placeholderColumns, newList: placeholderColumns, ...lists };
}
