import { Modal, type ModalProps } from 'react-native';
import { useSignal } from './hostStack';
import { lockCover } from './lockCover';

/** A clear layer over the whole screen. The system draws it above every screen, so it steps aside for the lock. */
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
