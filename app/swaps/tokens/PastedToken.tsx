/*
 * Takes an address from the token search and shows either a notice or a row with the token and an
 * import button. The state of the lookup decides which: still running, failed, not a token, or
 * found. The button does not hand the token over; it opens the warning sheet, and only a
 * confirmation there reaches `onImport`.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import { useModalVisibility } from 'app/components/hooks/useModalVisibility';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { Spinner } from 'app/components/UI/status/Spinner';
import { Sentence } from 'app/components/UI/text/Sentence';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { TokenSymbolIcon } from 'app/components/UI/TokenLogos/TokenSymbolIcon';
import type { SwapsTokenInfo } from 'app/engine/swaps';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';
import { Link } from '../parts/Link';
import { UnknownTokenWarningSheet } from './UnknownTokenWarningSheet';
import { useTokenMetadataLookup } from './useTokenMetadataLookup';

interface PastedTokenProps {
  address: string;
  /**
   * Without an explorer, the notice about an invalid address leaves out the request to verify it,
   * the link and the closing full stop.
   */
  explorer?: { name: string; verify: () => void };
  onImport: (token: SwapsTokenInfo) => void;
}

/** Looks up an address that no list knows, and offers its token after a warning. */
export function PastedToken({ address, explorer, onImport }: PastedTokenProps) {
  const lookup = useTokenMetadataLookup(address);
  const [isWarning, , warn, hideWarning] = useModalVisibility();
  // There is no token in three cases that the notice below tells apart: no answer yet, an answer
  // with `error`, and an answer with neither field, which means that the address is not a token
  // contract.
  const token = lookup?.metadata;

  if (!token)
    return (
      <View style={styles.notice}>
        {!lookup ? (
          <>
            <Spinner />
            <ThemedText centered>{strings('swaps.gathering_token_details')}</ThemedText>
          </>
        ) : lookup.error ? (
          <ThemedText centered>{strings('swaps.error_gathering_token_details')}</ThemedText>
        ) : (
          <Sentence centered end={explorer && strings('unit.point')}>
            {strings('swaps.invalid_token_contract_address')}
            {explorer && strings('swaps.please_verify_on_explorer')}
            {explorer && (
              <Link underline onPress={explorer.verify}>
                {explorer.name}
              </Link>
            )}
          </Sentence>
        )}
      </View>
    );

  return (
    <View style={styles.row}>
      <TokenSymbolIcon medium icon={token.iconUrl} symbol={token.symbol} />
      <View style={styles.names}>
        <ThemedText big noMargin>
          {token.symbol}
        </ThemedText>
        <ThemedText small muted numberOfLines={1}>
          {token.name}
        </ThemedText>
      </View>
      <ThemedButton
        type="blue"
        containerStyle={styles.button}
        onPress={() => {
          // The search field may still have the focus, so the keyboard is put away before the
          // warning comes up.
          Keyboard.dismiss();
          warn();
        }}
      >
        {strings('swaps.Import')}
      </ThemedButton>
      <UnknownTokenWarningSheet
        isVisible={isWarning}
        dismiss={hideWarning}
        token={token}
        onPressImport={() => {
          // The warning is closed before the token is handed over, so it does not depend on what
          // the parent does next, such as closing the whole picker.
          hideWarning();
          onImport(token);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { gap: space.s, padding: space.xxl },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.xl,
    minHeight: 60,
  },
  names: { flex: 1, minWidth: 0 },
  button: { minHeight: 40, paddingVertical: space.s, paddingHorizontal: space.l },
});
