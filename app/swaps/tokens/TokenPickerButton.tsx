/*
 * Draws the pill that opens a token choice, with the icon and symbol of the chosen token, or a
 * prompt in regular weight while there is none.
 */
import { StyleSheet } from 'react-native';
import { CaretPillButton } from 'app/components/UI/buttons/CaretPillButton';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { TokenSymbolIcon } from 'app/components/UI/TokenLogos/TokenSymbolIcon';
import type { SwapsTokenInfo } from 'app/engine/swaps';
import { strings } from 'app/i18n/strings';

interface TokenPickerButtonProps {
  token?: SwapsTokenInfo;
  /** Which side of the trade it chooses, for a screen reader. */
  side: string;
  onPress: () => void;
  testID?: string;
}

/**
 * `button` holds what is left of the props, `onPress` and `testID`, and passes them on untouched.
 */
export function TokenPickerButton({ token, side, ...button }: TokenPickerButtonProps) {
  // The same text is shown and read out, after the side it belongs to.
  const text = token?.symbol ?? strings('swaps.select_a_token');
  return (
    <CaretPillButton {...button} accessibilityLabel={`${side}: ${text}`} style={styles.button}>
      {token ? <TokenSymbolIcon icon={token.iconUrl} symbol={token.symbol} /> : null}
      <ThemedText big bold={!!token}>
        {text}
      </ThemedText>
    </CaretPillButton>
  );
}

const styles = StyleSheet.create({ button: { alignSelf: 'center' } });
