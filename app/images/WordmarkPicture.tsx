/*
 * Fits the wordmark into a given box and colours it with the theme's text colour unless another is
 * given.
 */
import { Svg } from 'react-native-svg';
import { useTheme } from 'app/theme/theme';
import { Wordmark } from './Wordmark';

interface WordmarkPictureProps {
  width?: number;
  height?: number;
  color?: string;
}

/** It stands at the left of its place. */
export function WordmarkPicture({ width = 122, height = 15, color }: WordmarkPictureProps) {
  // At the default height of 15 the letters are about 81 wide (508 / 94 * 15); the rest of the 122
  // stays empty at the right.
  const { colors } = useTheme();
  return (
    <Svg width={width} height={height} viewBox="0 6 508 94" preserveAspectRatio="xMinYMid meet">
      <Wordmark color={color ?? colors.text.default} />
    </Svg>
  );
}
