import { useEffect, useState } from 'react';
import { Engine } from 'app/engine/Engine';
import type { SwapsToken } from 'kit/controllers/SwapsController';

/** If neither field is set, the address is not a token contract. */
interface Lookup {
  metadata?: SwapsToken;
  error?: boolean;
}

/** What the swaps service says of an address; nothing while it is being asked. */
export function useTokenMetadataLookup(address: string): Lookup | undefined {
  const [answer, setAnswer] = useState<Lookup & { address: string }>();
  useEffect(() => {
    const abort = new AbortController();
    const { signal } = abort;
    Engine.context.SwapsController.fetchTokenMetadata(address, signal).then(
      metadata => !signal.aborted && setAnswer({ address, metadata }),
      () => !signal.aborted && setAnswer({ address, error: true }),
    );
    return () => abort.abort();
  }, [address]);
  return answer?.address === address ? answer : undefined;
}
