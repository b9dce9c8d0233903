import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { BottomSheet } from './BottomSheet';
import { ConfirmCancelView, type ConfirmCancelViewProps } from './ConfirmCancelView';

const nothing = () => {};

interface ConfirmCancelModalProps extends ConfirmCancelViewProps {
  modalVisible?: boolean;
  /**
   * Asked when the user dismisses the question; the caller then clears `modalVisible`. Without it the question has to
   * be answered.
   */
  onRequestClose?: () => void;
  modalStyle?: StyleProp<ViewStyle>;
  /** Always so: only the sheet's grip takes a swipe, and the body scrolls. */
  propagateSwipe?: boolean;
}

/** `ConfirmCancelView` in a modal. */
export function ConfirmCancelModal({
  modalVisible = false,
  onRequestClose,
  modalStyle,
  viewWrapperStyle,
  ...view
}: ConfirmCancelModalProps) {
  return (
    <BottomSheet
      isVisible={modalVisible}
      dismissable={!!onRequestClose}
      onClose={onRequestClose ?? nothing}
      style={modalStyle}
    >
      <ConfirmCancelView {...view} viewWrapperStyle={[styles.whole, viewWrapperStyle]} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ whole: { marginHorizontal: 0 } });
