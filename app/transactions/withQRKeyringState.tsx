import { useEffect, useState, type ComponentType } from 'react';
import { Engine } from 'app/engine/Engine';
import { idleQRState, type QRKeyringState } from 'kit/keyrings/QRExchange';

export interface QRKeyringProps {
  /** The hardware wallet is being asked for a signature. */
  isSigningQRObject: boolean;
  isSyncingQRHardware: boolean;
  QRState: QRKeyringState;
}

/** Tells a screen where the exchange with the QR hardware wallet stands. */
export function withQRKeyringState<Props extends object>(Screen: ComponentType<Props & QRKeyringProps>) {
  return function WithQRKeyringState(props: Props) {
    const [state, setState] = useState(idleQRState);
    useEffect(() => {
      const subscribed = Engine.context.KeyringController.getQRKeyringState().then(store => {
        setState(store.getState());
        return store.subscribe(setState);
      });
      return () => void subscribed.then(unsubscribe => unsubscribe());
    }, []);
    return (
      <Screen
        {...props}
        isSigningQRObject={Boolean(state.sign.request)}
        isSyncingQRHardware={state.sync.reading}
        QRState={state}
      />
    );
  };
}
