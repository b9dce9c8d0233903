import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';
import { AssetLogo } from 'app/components/UI/TokenLogos/AssetLogo';
import type { RootState } from 'app/store/RootState';
import type { AssetRecord } from 'app/store/slices/transaction';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { AssetRow } from '../AssetRow';
import { assetBalance } from './assetBalance';
import { hideToken } from './hideToken';

interface TokenRowProps {
  token: AssetRecord;
  /** From the chain's default list. */
  logo?: string;
  onPress: (asset: AssetRecord) => void;
}

/** The coin or one token with what the account holds of it. Drawn again only when its own figures change. */
export const TokenRow = memo(function TokenRow({ token, logo, onPress }: TokenRowProps) {
  const { colors } = useTheme();
  const { mainLine, secondLine, ...figures } = useSelector(
    (state: RootState) => assetBalance(state, token),
    shallowEqual,
  );
  const asset = { logo: logo ?? token.logoURI ?? token.image ?? undefined, ...token, ...figures };
  return (
    <AssetRow
      testID="asset"
      asset={asset}
      onPress={onPress}
      // The coin cannot be hidden; without a handler its long press would count as a tap.
      onLongPress={() => token.address && void hideToken(token.address)}
    >
      <AssetLogo asset={asset} size={50} />
      <View testID="balance" style={styles.lines}>
        <Text numberOfLines={1} style={[styles.main, { color: colors.text.default }]}>
          {mainLine}
        </Text>
        {secondLine ? (
          <Text
            numberOfLines={1}
            style={[styles.second, figures.balanceError && styles.error, { color: colors.text.alternative }]}
          >
            {secondLine}
          </Text>
        ) : null}
      </View>
    </AssetRow>
  );
});

const styles = StyleSheet.create({
  lines: { flex: 1, gap: space.xxs },
  main: { ...typography.bodyBold, textTransform: 'uppercase' },
  second: { ...typography.caption, textTransform: 'uppercase' },
  error: { textTransform: 'none' },
});
