import { Modal, type ModalProps } from 'react-native';
import { useSignal } from '../../hooks/useSignal';
import { lockCover } from './lockCover';

/** A transparent full-screen modal. The system draws modals above every screen, so it hides while the app is locked. */
export function AppModal({ visible = true, ...props }: ModalProps) {
  if (useSignal(lockCover)) return null;
  return (
    <Modal
      transparent
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
      visible={visible}
      {...props}
    />
  );
}
