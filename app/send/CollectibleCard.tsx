import { StyleSheet, Text, View } from 'react-native';
import { CollectibleMedia } from 'app/components/UI/pictures/CollectibleMedia';
import { renderShortText } from 'app/engine/general';
import type { AssetRecord } from 'app/store/slices/transaction';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** The collectible that is being sent. */
export function CollectibleCard({ collectible }: { collectible: AssetRecord }) {
  const { colors } = useTheme();
  return (
    <View testID="sent-collectible" style={styles.card}>
      <CollectibleMedia small collectible={collectible} style={styles.media} />
      <Text style={[typography.bodyBold, styles.text, { color: colors.text.default }]}>
        {collectible.name}
      </Text>
      <Text style={[typography.small, styles.text, { color: colors.text.alternative }]}>
        {`#${renderShortText(String(collectible.tokenId), 10)}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center' },
  media: { width: 120, height: 120, marginVertical: space.s },
  text: { textAlign: 'center' },
});
