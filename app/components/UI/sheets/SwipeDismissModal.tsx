import { useNavigation } from '@react-navigation/native';
import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { BottomSheet, type BottomSheetProps } from './BottomSheet';

export interface SwipeDismissModalHandle {
  /** Closes the sheet and calls back once its route has been left. */
  dismissModal(callback?: () => void): void;
}

interface Props extends Omit<BottomSheetProps, 'isVisible' | 'onClose' | 'onHidden'> {
  onDismiss?(): void;
  ref?: Ref<SwipeDismissModalHandle>;
}

/** A sheet that is a screen of its own, on a transparent route: closing it leaves that route. */
export function SwipeDismissModal({ ref, onDismiss, ...sheet }: Props) {
  const navigation = useNavigation();
  const [isVisible, setVisible] = useState(true);
  const afterwards = useRef<() => void>(undefined);
  useImperativeHandle(ref, () => ({
    dismissModal(callback) {
      afterwards.current = callback;
      setVisible(false);
    },
  }));
  const leave = () => {
    navigation.goBack();
    onDismiss?.();
    afterwards.current?.();
  };
  return <BottomSheet {...sheet} isVisible={isVisible} onClose={() => setVisible(false)} onHidden={leave} />;
}
