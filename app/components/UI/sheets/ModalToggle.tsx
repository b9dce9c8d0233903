import type { ReactNode } from 'react';
import { useModalVisibility } from '../../hooks/useModalVisibility';

interface ModalControls {
  isVisible: boolean;
  toggleModal: () => void;
  showModal: () => void;
  hideModal: () => void;
}

/** Holds whether one sheet is shown, for the content that opens and draws it. */
export function ModalToggle({ children }: { children: ReactNode | ((modal: ModalControls) => ReactNode) }) {
  const [isVisible, toggleModal, showModal, hideModal] = useModalVisibility();
  return typeof children === 'function'
    ? children({ isVisible, toggleModal, showModal, hideModal })
    : children;
}
