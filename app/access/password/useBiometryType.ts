import { useEffect, useState } from 'react';
import { PasswordKeychain } from '../PasswordKeychain';

/** "biometrics" if the phone has fingerprint or face unlock set up, otherwise null. */
export function useBiometryType(): 'biometrics' | null {
  const [type, setType] = useState<'biometrics' | null>(null);
  useEffect(() => {
    let mounted = true;
    PasswordKeychain.getSupportedBiometryType().then(
      found => mounted && found && setType('biometrics'),
      () => undefined,
    );
    return () => {
      mounted = false;
    };
  }, []);
  return type;
}
