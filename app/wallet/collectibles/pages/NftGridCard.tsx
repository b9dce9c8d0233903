/*
 * Draws one tile of the grid, sized from the window's width. A press pushes the detail page with
 * the item itself as its parameter, so that page shows what the grid had at that moment.
 */
import { StyleSheet, Text, useWindowDimensions } from 'react-native';
import { PressableRow } from 'app/components/UI/buttons/PressableRow';
import { renderShortText } from 'app/engine/general';
import { strings } from 'app/i18n/strings';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import type { GroupItem } from '../contractGroups';
import { NftPicture } from '../NftPicture';

/** A collectible in a grid of two columns. One without a name goes by its id. */
export function NftGridCard({ item, navigation }: { item: GroupItem; navigation: ScreenNavigation }) {
  const { colors } = useTheme();
  // In a window 400 wide the picture is 150, so two of them take 300 and leave 100 for the cards'
  // padding and the space around them.
  const side = useWindowDimensions().width * 0.375;
  // An empty name also falls back to the shortened id.
  return (
    <PressableRow
      testID="nft-card"
      onPress={() => navigation.push('NftDetail', { item })}
      style={[styles.card, { width: side + 2 * space.s, backgroundColor: colors.background.alternative }]}
    >
      <NftPicture uri={item.image} size={side} cornerRadius={radius.m} />
      <Text numberOfLines={1} style={[styles.name, { color: colors.text.default }]}>
        {item.name || `${strings('unit.token_id')}${renderShortText(item.tokenId)}`}
      </Text>
    </PressableRow>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.s, padding: space.s, borderRadius: radius.l },
  name: { ...typography.smallBold, textAlign: 'center' },
});
