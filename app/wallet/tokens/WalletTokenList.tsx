import { useCallback, type ReactElement } from 'react';
import { FlatList, StyleSheet, Text, View, type FlatListProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { CardSlice } from 'app/components/UI/layout/CardSlice';
import { longList } from 'app/components/UI/layout/longList';
import { strings } from 'app/i18n/strings';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import type { AssetRecord } from 'app/store/slices/transaction';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { useImportAsset } from '../useImportAsset';
import { TokenRow } from './TokenRow';
import { useDefaultTokens } from './useDefaultTokens';

interface WalletTokenListProps extends Pick<FlatListProps<unknown>, 'refreshControl'> {
  navigation: ScreenNavigation;
  tokens?: AssetRecord[];
  /** Scrolls with the rows. */
  header?: ReactElement;
  /** Until it is shown, it draws only what the first sight of it needs. */
  isShown?: boolean;
}

/** What the account holds: a tap opens an asset, a long press hides a token. */
export function WalletTokenList({
  navigation,
  tokens = [],
  header,
  isShown = true,
  refreshControl,
}: WalletTokenListProps) {
  const { colors } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const logos = useDefaultTokens();
  const importToken = useImportAsset(navigation, 'token');
  const open = useCallback((asset: AssetRecord) => navigation.navigate('Asset', asset), [navigation]);

  return (
    <FlatList
      testID="tokens"
      data={tokens}
      {...longList}
      {...(!isShown && { initialNumToRender: 5, windowSize: 1 })}
      keyExtractor={token => token.address || '0x'}
      renderItem={({ item, index }) => (
        <CardSlice index={index} count={tokens.length}>
          <TokenRow token={item} logo={logos.get(item.address?.toLowerCase() ?? '')} onPress={open} />
        </CardSlice>
      )}
      refreshControl={refreshControl}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom: bottom + space.l }}
      ListHeaderComponent={header}
      ListEmptyComponent={
        <Text style={[styles.empty, { color: colors.text.muted }]}>{strings('wallet.no_tokens')}</Text>
      }
      ListFooterComponent={
        tokens.length ? (
          <View style={styles.footer}>
            <Text style={[typography.small, { color: colors.text.alternative }]}>
              {strings('wallet.no_available_tokens')}
            </Text>
            <ThemedButton
              type="transparent-blue"
              testID="add-token-button"
              containerStyle={styles.link}
              {...importToken}
            >
              {strings('wallet.add_tokens')}
            </ThemedButton>
          </View>
        ) : null
      }
    />
  );
}

const styles = StyleSheet.create({
  empty: { ...typography.body, fontSize: 20, textAlign: 'center', marginTop: 50 },
  footer: { alignItems: 'center', paddingTop: space.xl },
  link: { paddingVertical: space.m, minHeight: 44 },
});
