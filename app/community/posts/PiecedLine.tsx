import { StyleSheet, View } from 'react-native';
import { ShopText } from 'app/service/page/ShopText';
import { space } from 'app/theme/scale';

/** A quiet line of texts around a name or a number. They bring no blanks, so they are set a little apart. */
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
