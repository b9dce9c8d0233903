import { useCallback } from 'react';
import { useSelector } from 'react-redux';
import { useHeader } from 'app/components/hooks/useHeader';
import { getSendFlowTitle } from 'app/components/UI/headers/flowNavbarOptions';
import type { HeaderNavigation, HeaderOptions } from 'app/components/UI/headers/headerControls';
import type { RootState } from 'app/store/RootState';
import type { ThemeColors } from 'app/theme/theme';

/** The header of the send screens. */
export function useSendHeader(
  title: string,
  navigation?: HeaderNavigation & { setOptions(options: HeaderOptions): void },
): void {
  const providerType = useSelector(
    ({ engine }: RootState) => engine.backgroundState.NetworkController.provider.type,
  );
  const isPaymentRequest = useSelector(({ transaction }: RootState) => transaction.paymentRequest);
  useHeader(
    navigation,
    useCallback(
      (colors: ThemeColors, own: HeaderNavigation) =>
        getSendFlowTitle(title, own, { params: { providerType, isPaymentRequest } }, colors),
      [title, providerType, isPaymentRequest],
    ),
  );
}
