import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { AccountList } from 'app/accounts/AccountList';
import { navigate } from 'app/navigation/navigation';
import type { PlainRoute } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { selectedAddressSelector } from 'app/store/slices/engine';
import { hideModal } from 'app/store/slices/modals';
import { TourHost } from '../tour/TourHost';
import { closeDrawer } from './closeDrawer';
import { NetworkModals } from './networks/NetworkModals';
import { isLockScreenUp } from './protection';
import { ReceiveModal } from './receive/ReceiveModal';
import { useWalletWatch } from './useWalletWatch';

/** Long enough to see the mark move to the chosen account. */
const CHOICE_SHOWN = 500;

/** The modals that any screen opens through the store. Mounted once, beside the signed-in app's navigator. */
export function DrawerModals() {
  const dispatch = useDispatch();
  const isLocked = useSelector(isLockScreenUp);
  useWalletWatch();

  // What was open does not come back after a lock or a new log-in.
  useEffect(
    () => () => {
      for (const flag of ['networkModalVisible', 'accountsModalVisible', 'receiveModalVisible'] as const)
        dispatch(hideModal(flag));
    },
    [dispatch, isLocked],
  );

  if (isLocked) return null;
  return (
    <>
      <NetworkModals />
      <AccountsModal />
      <ReceiveModal />
      <TourHost />
    </>
  );
}

function AccountsModal() {
  const dispatch = useDispatch();
  const isVisible = useSelector(({ modals }: RootState) => modals.accountsModalVisible);
  const selectedAddress = useSelector(selectedAddressSelector);
  const hide = () => dispatch(hideModal('accountsModalVisible'));
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const leave = (to?: PlainRoute) => {
    hide();
    if (to) navigate(to);
    closeDrawer();
  };
  const onAccountChange = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => leave(), CHOICE_SHOWN);
  };
  return (
    <AccountList
      enableAccountsAddition
      isVisible={isVisible}
      selectedAddress={selectedAddress}
      onClose={hide}
      onAccountChange={onAccountChange}
      onImportAccount={() => leave('ImportPrivateKeyView')}
      onConnectHardware={() => leave('ConnectQRHardwareFlow')}
    />
  );
}
