/*
 * Shows a collectible at large, with the details sheet lying over the lower part of the modal. The
 * sheet reports its folded height, which becomes the stage's bottom margin, so the picture ends
 * above the sheet. Closing, sending and opening a link all go through `leave`, which gives the
 * next step to the modal as a callback.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { SwipeDismissModal, type SwipeDismissModalHandle } from 'app/components/UI/sheets/SwipeDismissModal';
import { getTransferMethod } from 'app/engine/knownCollectibleContracts';
import { navigate, openWebPage } from 'app/navigation/navigation';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { newAssetTransaction } from 'app/store/slices/transaction';
import { space } from 'app/theme/scale';
import { CollectibleStage } from '../CollectibleStage';
import { CollectibleDetailsSheet } from './CollectibleDetailsSheet';

/** One collectible above the screen that opened it. Whatever it leads to takes its place. */
export function CollectibleDetailsModal({ route }: ScreenProps<'CollectiblesDetails'>) {
  const dispatch = useDispatch();
  const { collectible, contractName } = route.params;
  const modal = useRef<SwipeDismissModalHandle>(null);
  // Zero until the sheet has been laid out once.
  const [covered, setCovered] = useState(0);
  // Without a mounted modal this does nothing, and `then` is not run either.
  const leave = (then?: () => void) => modal.current?.dismissModal(then);

  const send = () => {
    // The spread comes last, so a `contractName` on the collectible itself wins over the route's.
    // The asset is dispatched before the send flow opens.
    const asset = { contractName, ...collectible };
    dispatch(newAssetTransaction(asset));
    navigate('SendFlowView');
  };

  // Sending needs both the ERC721 standard and a known transfer method.
  return (
    <SwipeDismissModal tall ref={modal} testID="collectible-details" style={styles.content}>
      <CollectibleStage
        collectible={collectible}
        onClose={() => leave()}
        style={[styles.stage, { marginBottom: covered + space.l }]}
      />
      <CollectibleDetailsSheet
        collectible={collectible}
        contractName={contractName}
        tradable={collectible.standard === 'ERC721' && !!getTransferMethod(collectible)}
        onSend={() => leave(send)}
        openLink={url => leave(() => openWebPage(url))}
        onFoldedHeight={setCovered}
      />
    </SwipeDismissModal>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: 0 },
  stage: { flex: 1, width: 'auto', height: 'auto', marginTop: space.s, marginHorizontal: space.l },
});
