import { useEffect, useState } from 'react';
import { Engine } from 'app/engine/Engine';
import type { SwapsToken } from 'kit/controllers/SwapsController';

/** With neither, the address is no token contract. */
interface Lookup {
  metadata?: SwapsToken;
  error?: boolean;
}

/** What the swaps service says of an address; nothing while it is being asked. */
export function useTokenMetadataLookup(address: string): Lookup | undefined {
  const [answer, setAnswer] = useState<Lookup & { address: string }>();
  useEffect(() => {
    let isCurrent = true;
    Engine.context.SwapsController.fetchTokenMetadata(address).then(
      metadata => isCurrent && setAnswer({ address, metadata }),
      () => isCurrent && setAnswer({ address, error: true }),
    );
    return () => {
      isCurrent = false;
    };
  }, [address]);
  return answer?.address === address ? answer : undefined;
}
