import { StyleSheet, View } from 'react-native';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { radius, space } from 'app/theme/scale';
import { baseStyles, useTheme } from 'app/theme/theme';
import { NftPicture } from '../NftPicture';

const WIDTH = 180;

interface NftListingCardProps {
  imgBgUrl?: string;
  imgIconUrl?: string;
  imgText: string;
  price: string;
}

/** A collection on offer, with its lowest price. */
export function NftListingCard({ imgBgUrl, imgIconUrl, imgText, price }: NftListingCardProps) {
  const { colors } = useTheme();
  return (
    <View style={[styles.card, { borderColor: colors.border.muted }]}>
      <NftPicture uri={imgBgUrl} size={WIDTH} cornerRadius={0} style={styles.banner} />
      <View style={styles.name}>
        <NftPicture uri={imgIconUrl} size={44} />
        <ThemedText bold numberOfLines={1} style={baseStyles.flexGrow}>
          {imgText}
        </ThemedText>
      </View>
      <ThemedText small grey numberOfLines={1} style={styles.price}>{`floor price ${price} `}</ThemedText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: WIDTH, borderWidth: 1, borderRadius: radius.m, overflow: 'hidden' },
  banner: { height: 100 },
  name: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: space.s,
    marginTop: -space.l,
    paddingHorizontal: space.s,
  },
  price: { padding: space.s },
});
