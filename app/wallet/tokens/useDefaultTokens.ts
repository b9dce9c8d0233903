import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { AppLogger } from 'app/engine/AppLogger';
import { chainIdSelector, selectedAddressSelector } from 'app/store/slices/engine';
import { currentHolder } from '../currentHolder';
import { addDefaultTokens, readTokenList, requestNewTokenList, type DefaultToken } from './defaultTokens';

/** With a list at hand, asking for a newer one waits until the balances have come. */
const DELAY_AT_OPENING = 3000;
const DELAY_AFTER_SWITCH = 5000;

/** Keeps the account supplied with the chain's default tokens. Gives their logos, by lower-case address. */
export function useDefaultTokens(): ReadonlyMap<string, string | undefined> {
  const address = useSelector(selectedAddressSelector);
  const chainId = useSelector(chainIdSelector);
  const [logos, setLogos] = useState(new Map<string, string | undefined>());
  const delay = useRef(DELAY_AT_OPENING);

  useEffect(() => {
    const holder = currentHolder();
    const wait = delay.current;
    delay.current = DELAY_AFTER_SWITCH;
    const take = (list: DefaultToken[]) => {
      if (!list.length || !holder.isCurrent()) return;
      setLogos(new Map(list.map(token => [token.address.toLowerCase(), token.logoURI])));
      addDefaultTokens(list, holder).catch(AppLogger.error);
    };
    void readTokenList(chainId).then(cached => {
      take(cached);
      setTimeout(
        () => holder.isCurrent() && void requestNewTokenList(chainId).then(take),
        cached.length ? wait : 0,
      );
    });
  }, [address, chainId]);

  return logos;
}
