import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from 'app/components/UI/pictures/Icon';
import { TokenImage } from 'app/components/UI/TokenLogos/TokenImage';
import { strings } from 'app/i18n/strings';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import type { ListedToken } from 'kit/controllers/TokenListController';

interface TokenSearchResultsProps {
  searchQuery: string;
  searchResults: readonly ListedToken[];
  selectedAsset?: ListedToken;
  handleSelectAsset: (token: ListedToken) => void;
}

export function TokenSearchResults({
  searchQuery,
  searchResults,
  selectedAsset,
  handleSelectAsset,
}: TokenSearchResultsProps) {
  const { colors } = useTheme();
  const ink = { color: colors.text.default };
  if (!searchResults.length)
    return searchQuery ? (
      <Text style={[typography.small, { color: colors.text.muted }]}>{strings('token.no_tokens_found')}</Text>
    ) : null;

  return (
    <View accessibilityRole="radiogroup" style={styles.list}>
      <Text style={[typography.smallBold, ink]}>{strings('token.select_token')}</Text>
      {searchResults.map(token => {
        const isSelected = token === selectedAsset;
        const borderColor = isSelected ? colors.primary.default : 'transparent';
        return (
          <Pressable
            key={token.address}
            accessibilityRole="radio"
            aria-checked={isSelected}
            onPress={() => handleSelectAsset(token)}
            style={[styles.token, { borderColor, backgroundColor: colors.background.alternative }]}
          >
            <TokenImage asset={token} containerStyle={styles.logo} iconStyle={styles.logo} />
            <Text numberOfLines={1} style={[typography.body, styles.name, ink]}>
              {`${token.name} (${token.symbol})`}
            </Text>
            {isSelected ? <Icon name="checkmark" size={20} color={colors.primary.default} /> : null}
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: space.s },
  token: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderWidth: 2,
    borderRadius: radius.m,
  },
  logo: { width: 36, height: 36 },
  name: { flex: 1 },
});
