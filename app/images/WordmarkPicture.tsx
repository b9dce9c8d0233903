import { Text, View } from 'react-native';
import { fontStyles } from 'app/components/UI/theme';

export interface WordmarkPictureProps {
  width?: number;
  height?: number;
  color?: string;
}

/** The product's name as it is written beside the mascot. */
export const WordmarkPicture = ({ width = 122, height = 15, color = '#002029' }: WordmarkPictureProps) => (
  <View style={{ width, height, justifyContent: 'center' }}>
    <Text
      allowFontScaling={false}
      numberOfLines={1}
      style={{
        ...fontStyles.bold,
        color,
        fontSize: height * 1.35,
        lineHeight: height * 1.6,
        marginVertical: -height,
        letterSpacing: height * 0.06,
      }}
    >
      Lumacor
    </Text>
  </View>
);
