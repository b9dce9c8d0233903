import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { TransactionNotifier } from 'app/engine/TransactionNotifier';
import { afterInteractions } from 'app/navigation/afterInteractions';

/** Hands over the transaction of a tapped notice once the screen is in front and at rest, also when it was open already. */
export function useTransactionToView(view: (id: string) => void): void {
  const latest = useRef(view);
  useEffect(() => {
    latest.current = view;
  });

  useFocusEffect(
    useCallback(() => {
      let callOff: (() => void) | undefined;
      const look = () => {
        callOff?.();
        callOff = afterInteractions(() => {
          const id = TransactionNotifier.getTransactionToView();
          // Older notices must not spring open at the next visit.
          while (TransactionNotifier.getTransactionToView());
          if (id) latest.current(id);
        });
      };
      look();
      const stopListening = TransactionNotifier.onTransactionToView(look);
      return () => {
        callOff?.();
        stopListening();
      };
    }, []),
  );
}
