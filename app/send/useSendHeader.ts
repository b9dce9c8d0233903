import { useLayoutEffect } from 'react';
import { useSelector } from 'react-redux';
import { getSendFlowTitle } from 'app/components/UI/headers/flowNavbarOptions';
import type { HeaderNavigation, HeaderOptions } from 'app/components/UI/headers/headerControls';
import { useLocale } from 'app/i18n/useLocale';
import type { RootState } from 'app/store/RootState';
import { useTheme } from 'app/theme/theme';

/** The header of the send screens. Without a navigation, another screen has the header. */
export function useSendHeader(
  title: string,
  navigation?: HeaderNavigation & { setOptions(options: HeaderOptions): void },
): void {
  const { colors } = useTheme();
  const locale = useLocale();
  const providerType = useSelector(
    ({ engine }: RootState) => engine.backgroundState.NetworkController.provider.type,
  );
  const isPaymentRequest = useSelector(({ transaction }: RootState) => transaction.paymentRequest);
  useLayoutEffect(() => {
    navigation?.setOptions(
      getSendFlowTitle(title, navigation, { params: { providerType, isPaymentRequest } }, colors),
    );
  }, [navigation, title, providerType, isPaymentRequest, colors, locale]);
}
