/*
 * Warns that a token is unknown before it is imported, and shows its icon, name and contract
 * address so that the user can check them. It keeps no state of its own: the parent holds
 * `isVisible` and receives both ways out, `dismiss` for closing and `onPressImport` for going
 * ahead.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { Icon } from 'app/components/UI/pictures/Icon';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { AlertBanner, AlertType } from 'app/components/UI/status/AlertBanner';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { ThemedTitle } from 'app/components/UI/text/ThemedTitle';
import { TokenSymbolIcon } from 'app/components/UI/TokenLogos/TokenSymbolIcon';
import { safeToChecksumAddress } from 'app/engine/addresses';
import type { SwapsTokenInfo } from 'app/engine/swaps';
import { strings } from 'app/i18n/strings';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface UnknownTokenWarningSheetProps {
  isVisible: boolean;
  dismiss: () => void;
  token: SwapsTokenInfo;
  /**
   * Pressing the button does not call `dismiss`, so the caller has to hide the sheet in this
   * callback.
   */
  onPressImport: () => void;
}

/**
 * A token named Gold with the symbol GLD is shown as "Gold (GLD)"; one without a name shows just
 * "GLD". The address is put into checksum case for display only and can be selected, so that it
 * can be compared with another source.
 */
export function UnknownTokenWarningSheet({
  isVisible,
  dismiss,
  token,
  onPressImport,
}: UnknownTokenWarningSheetProps) {
  const { colors } = useTheme();
  return (
    <BottomSheet isVisible={isVisible} onClose={dismiss} testID="unknown-token-sheet">
      <ScrollView contentContainerStyle={styles.body}>
        <AlertBanner
          type={AlertType.Error}
          renderIcon={() => <Icon name="info-circle" size={18} color={colors.error.default} />}
        >
          {strings('swaps.add_warning')}
        </AlertBanner>
        <ThemedTitle centered>{strings('swaps.import_token')}</ThemedTitle>
        <View style={styles.token}>
          <TokenSymbolIcon biggest icon={token.iconUrl} symbol={token.symbol} />
          <ThemedText bold big centered>
            {token.name ? `${token.name} (${token.symbol})` : token.symbol}
          </ThemedText>
          <ThemedText small grey>
            {strings('swaps.contract')}
          </ThemedText>
          <ThemedText
            selectable
            centered
            style={[typography.address, styles.address, { backgroundColor: colors.background.alternative }]}
          >
            {safeToChecksumAddress(token.address)}
          </ThemedText>
        </View>
        <ThemedButton type="blue" onPress={onPressImport}>
          {strings('swaps.Import')}
        </ThemedButton>
      </ScrollView>
    </BottomSheet>
  );
}

/**
 * The `token` column centres its children; `alignSelf` overrides that for the address, whose box
 * then takes the full width.
 */
const styles = StyleSheet.create({
  body: { gap: space.m, paddingHorizontal: space.l, paddingTop: space.s },
  token: { alignItems: 'center', gap: space.xs },
  address: { alignSelf: 'stretch', padding: space.s, borderRadius: radius.m },
});
