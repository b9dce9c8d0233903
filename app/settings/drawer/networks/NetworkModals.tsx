import { useEffect, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { TestIds } from 'app/components/TestIds';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { MAINNET } from 'app/engine/networks';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import { hideModal } from 'app/store/slices/modals';
import { isNetworkOnboarded, networkSwitched, onboardNetworkAction } from 'app/store/slices/networkOnboarded';
import { closeDrawer } from '../closeDrawer';
import { chooseNetwork, networkKey, type NetworkChoice } from './chooseNetwork';
import { NetworkEducationSheet } from './NetworkEducationSheet';
import { NetworkList } from './NetworkList';
import { networkToExplain } from './networkToExplain';
import { UnsafeChainIdAlert } from './UnsafeChainIdAlert';

/** Long enough to see the mark move to the chosen network. */
const CHOICE_SHOWN = 500;

/** The list of networks and what may follow a choice: an explanation, or a refusal. */
export function NetworkModals() {
  const { dispatch, getState } = useStore<RootState>();
  const isListAsked = useSelector(({ modals }: RootState) => modals.networkModalVisible);
  const askedFor = useSelector(networkToExplain);
  const [networkUrl, setNetworkUrl] = useState<string>();
  const explained = askedFor ?? networkUrl;
  // The address stays while the alert slides away.
  const [invalidCustomNetwork, setInvalidCustomNetwork] = useState({ url: '', isVisible: false });

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const onNetworksModalClose = () => dispatch(hideModal('networkModalVisible'));
  const hideAlert = () => setInvalidCustomNetwork({ ...invalidCustomNetwork, isVisible: false });

  const choose = (network: NetworkChoice) => {
    onNetworksModalClose();
    if (!getState().kelda.allowChangeNetwork) return;
    const key = networkKey(network);
    if (!chooseNetwork(network) && network !== MAINNET)
      setInvalidCustomNetwork({ url: network.rpcUrl, isVisible: true });
    else if (!isNetworkOnboarded(getState(), key)) return setNetworkUrl(key);
    closeDrawer();
  };
  const onNetworkSelected = (network: NetworkChoice) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => choose(network), CHOICE_SHOWN);
  };

  const onInfoNetworksModalClose = (keepDrawerOpen: boolean) => {
    if (explained === undefined) return;
    setNetworkUrl(undefined);
    onNetworksModalClose();
    dispatch(onboardNetworkAction(explained));
    dispatch(networkSwitched({ networkUrl: '', networkStatus: false }));
    if (!keepDrawerOpen) closeDrawer();
  };

  return (
    <>
      <BottomSheet
        isVisible={isListAsked && explained === undefined}
        onClose={onNetworksModalClose}
        title={strings('networks.title')}
        testID={TestIds.NETWORK_LIST_MODAL_CONTAINER_ID}
      >
        <NetworkList onNetworkSelected={onNetworkSelected} onClose={onNetworksModalClose} />
      </BottomSheet>
      <BottomSheet isVisible={explained !== undefined} onClose={onNetworksModalClose} dismissable={false}>
        <NetworkEducationSheet onClose={onInfoNetworksModalClose} />
      </BottomSheet>
      <BottomSheet isVisible={invalidCustomNetwork.isVisible} onClose={hideAlert} dismissable={false}>
        <UnsafeChainIdAlert network={invalidCustomNetwork.url} onClose={hideAlert} />
      </BottomSheet>
    </>
  );
}
