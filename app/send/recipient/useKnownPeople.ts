import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from 'app/store/RootState';
import type { KnownPeople } from './resolveRecipient';

/** The contacts of the current network and the accounts of this wallet. */
export function useKnownPeople(): KnownPeople {
  const network = useSelector(({ engine }: RootState) => {
    const { network: id, provider } = engine.backgroundState.NetworkController;
    // Falls back to the chain id, so that contacts are available before the node has reported the network id.
    return id === 'loading' ? (provider.chainId ?? id) : id;
  });
  const addressBook = useSelector(
    ({ engine }: RootState) => engine.backgroundState.AddressBookController.addressBook,
  );
  const identities = useSelector(
    ({ engine }: RootState) => engine.backgroundState.PreferencesController.identities,
  );
  return useMemo(() => ({ network, addressBook, identities }), [network, addressBook, identities]);
}
