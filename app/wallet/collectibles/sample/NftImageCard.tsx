/*
 * Draws a picture with its title, number and price below, each text cut to one line. All of it
 * comes from the props, and nothing here reacts to a press.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { radius } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { NftPicture } from '../NftPicture';

interface NftImageCardProps {
  imgUrl?: string;
  imgTitle: string;
  imgIndex: string;
  price: string;
}

/** One collectible on offer. */
export function NftImageCard({ imgUrl, imgTitle, imgIndex, price }: NftImageCardProps) {
  // In a window 400 wide this is 168, so two cards side by side leave 64 for gaps and margins.
  const side = useWindowDimensions().width * 0.42;
  const border = { borderWidth: StyleSheet.hairlineWidth, borderColor: useTheme().colors.border.muted };
  return (
    <View style={{ width: side }}>
      <NftPicture uri={imgUrl} size={side} cornerRadius={radius.m} style={border} />
      <ThemedText numberOfLines={1}>{imgTitle}</ThemedText>
      <ThemedText bold numberOfLines={1}>{`#${imgIndex} `}</ThemedText>
      <ThemedText grey numberOfLines={1}>{`${price} `}</ThemedText>
    </View>
  );
}
