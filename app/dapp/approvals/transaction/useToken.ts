import { useEffect, useState } from 'react';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { lookUpToken, type ShownToken } from 'app/send/transfer/lookUpToken';

/** The token of a request, once it is known. */
export function useToken(contract: string | undefined, unknownSymbol: string): ShownToken | undefined {
  const [token, setToken] = useState<ShownToken>();
  useEffect(() => {
    if (contract) lookUpToken(contract, unknownSymbol, Engine.context).then(setToken, AppLogger.error);
  }, [contract, unknownSymbol]);
  return token;
}
