import { lazy, Suspense } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import { hideModal } from 'app/store/slices/modals';

// What draws QR codes is loaded with the first one.
const ReceiveSheet = lazy(() => import('./ReceiveSheet').then(m => ({ default: m.ReceiveSheet })));

export function ReceiveModal() {
  const dispatch = useDispatch();
  const isVisible = useSelector(({ modals }: RootState) => modals.receiveModalVisible);
  const hide = () => dispatch(hideModal('receiveModalVisible'));
  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={hide}
      title={strings('receive_request.title')}
      testID="receive-request-screen"
    >
      <Suspense>
        <ReceiveSheet hideModal={hide} />
      </Suspense>
    </BottomSheet>
  );
}
