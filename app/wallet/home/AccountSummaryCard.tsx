import { useEffect, useRef, useState, type RefObject } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';
import { accountWorthSelector } from 'app/accounts/accountWorthSelector';
import { holdingOf } from 'app/accounts/holdingOf';
import { CircleActionButton } from 'app/components/UI/buttons/CircleActionButton';
import { FormattedAddressText } from 'app/components/UI/text/FormattedAddressText';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { SummaryPanel } from '../SummaryPanel';
import { useAssetActions } from '../useAssetActions';
import { AccountLabel } from './AccountLabel';
import { copyAddress } from './copyAddress';

/** What the tour measures. */
export type SummaryCardParts = Record<
  'scrollViewContainer' | 'mainView' | 'editableLabelRef',
  RefObject<View | null>
>;

interface AccountSummaryCardProps {
  /** The selected account. */
  account: { address?: string };
  navigation: ScreenNavigation;
  onRef?: (card: SummaryCardParts) => void;
  /** The copy that the tour shows. */
  onboardingWizard?: boolean;
}

/** All 42 characters fit on one line between the margins, also on a narrow phone. */
const addressSize = (screenWidth: number) => Math.min(12, (screenWidth - 72) / 27);

/** An account's name, value and address, with the buttons to receive and send. */
export function AccountSummaryCard({
  account,
  navigation,
  onRef,
  onboardingWizard,
}: AccountSummaryCardProps) {
  const { colors } = useTheme();
  const { width } = useWindowDimensions();
  const total = useSelector(accountWorthSelector);
  const isCutOff = useSelector((state: RootState) => holdingOf(state, { isETH: true }).balanceError);
  const { receive, send } = useAssetActions(navigation);
  const scrollViewContainer = useRef<View>(null);
  const mainView = useRef<View>(null);
  const editableLabelRef = useRef<View>(null);
  const [handOver] = useState(() => () => onRef?.({ scrollViewContainer, mainView, editableLabelRef }));
  useEffect(() => void handOver(), [handOver]);

  const { address } = account;
  if (!address) return null;
  return (
    <View ref={scrollViewContainer} testID="account-overview">
      <SummaryPanel ref={mainView}>
        <AccountLabel key={address} ref={editableLabelRef} address={address} framed={onboardingWizard} />
        <SummaryPanel.Figure testID="account-total">{total}</SummaryPanel.Figure>
        {isCutOff ? (
          <ThemedText small centered testID="network-unreachable">
            {strings('wallet.network_unreachable')}
          </ThemedText>
        ) : null}
        <Pressable
          testID="copy-address"
          accessibilityRole="button"
          accessibilityHint={strings('wallet.copy_address')}
          hitSlop={space.s}
          onPress={() => void copyAddress(address)}
          style={({ pressed }) => [
            styles.pill,
            { backgroundColor: colors.primary.muted, opacity: pressed ? 0.6 : 1 },
          ]}
        >
          <FormattedAddressText
            address={address}
            type="full"
            style={[typography.caption, { fontSize: addressSize(width) }]}
          />
        </Pressable>
        <SummaryPanel.Actions>
          <CircleActionButton
            icon="receive"
            label={strings('asset_overview.receive_button')}
            onPress={receive}
          />
          <CircleActionButton
            testID="token-send-button"
            icon="send"
            label={strings('asset_overview.send_button')}
            onPress={send}
          />
        </SummaryPanel.Actions>
      </SummaryPanel>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    maxWidth: '100%',
    marginTop: space.m,
    paddingHorizontal: space.m,
    paddingVertical: 6,
    borderRadius: radius.pill,
  },
});
