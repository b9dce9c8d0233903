import { StyleSheet, View } from 'react-native';
import { ShopText } from 'app/components/shop/ShopText';
import { space } from 'app/theme/scale';

/** A muted line of text pieces around a name or number. The pieces contain no spaces, so a small gap separates them. */
export const PiecedLine = ({ pieces, centered }: { pieces: string[]; centered?: boolean }) => (
  <View style={[styles.line, centered && styles.centered]}>
    {pieces.map((piece, index) => (
      <ShopText key={index} ink="quiet" numberOfLines={1} style={styles.piece}>
        {piece}
      </ShopText>
    ))}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: space.xs },
  centered: { justifyContent: 'center' },
  piece: { maxWidth: '55%' },
});
