import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { chainIdSelector } from 'app/store/slices/engine';
import { checkContractAddress } from './checkContractAddress';

/** The address field of an import form. Only what the chain says of the address that it shows now counts. */
export function useContractAddress(kind: 'token' | 'collectible', initial = '') {
  const chainId = useSelector(chainIdSelector);
  const [address, setAddress] = useState(initial);
  const [warningAddress, setWarning] = useState<string>();
  const shown = useRef(initial);
  // The form unmounts on cancel or on a network switch. Results that arrive after that are ignored.
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);
  const isStillShown = () => isOpen.current && shown.current === address;

  return {
    address,
    isStillShown,
    /** Shows what is wrong with the address; true when nothing is. */
    async check(): Promise<boolean> {
      const problem = await checkContractAddress(kind, address, chainId);
      if (isStillShown()) setWarning(problem);
      return isStillShown() && !problem;
    },
    /** For the `TextField`. */
    field: {
      value: address,
      error: warningAddress,
      placeholder: '0x...',
      autoCapitalize: 'none',
      autoCorrect: false,
      spellCheck: false,
      returnKeyType: 'next',
      onChangeText(text: string) {
        setAddress((shown.current = text.trim()));
        setWarning(undefined);
      },
    } as const,
  };
}
