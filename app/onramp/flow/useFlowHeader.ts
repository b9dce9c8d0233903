/*
 * Installs a step's header and reports its cancel button, while letting callers pass fresh objects
 * on each render. Title and showBack are compared as plain values, and the analytics parameters
 * travel through a ref.
 */
import { useCallback, useEffect, useRef } from 'react';
import type { EventParams } from 'app/analytics/Analytics';
import { useHeader } from 'app/components/hooks/useHeader';
import { getFiatOnRampAggNavbar } from 'app/components/UI/headers/flowNavbarOptions';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import type { ThemeColors } from 'app/theme/theme';
import { useFiatOnRampSDK } from './FiatOnRampSDKProvider';
import { trackOnRampEvent } from './onRampAnalytics';

/** The header of a step of the flow. Its "Cancel" closes the flow, and tells analytics `canceled` and the chain. */
export function useFlowHeader(
  navigation: ScreenNavigation,
  { title, showBack }: { title: string; showBack?: boolean },
  canceled: { location: string } & EventParams,
): void {
  const { selectedChainId } = useFiatOnRampSDK();
  const params = useRef<EventParams>({});
  // Runs after every render, so a press sends the latest parameters without the header being
  // rebuilt for them. The chain is spread last and wins over one given by the caller.
  useEffect(() => {
    params.current = { ...canceled, chain_id_destination: selectedChainId };
  });
  const header = useCallback(
    (colors: ThemeColors) =>
      getFiatOnRampAggNavbar(navigation, { title, showBack }, colors, () =>
        trackOnRampEvent('ONRAMP_CANCELED', params.current),
      ),
    [navigation, title, showBack],
  );
  useHeader(navigation, header);
}
