/*
 * Paints a warning triangle on a pale disc, mixing two palettes: the theme's error colour and the
 * warm colour of the pictures.
 */
import { Circle, Path, Svg } from 'react-native-svg';
import { useTheme } from 'app/theme/theme';
import { Shade, usePicture } from './drawing';

/** Something went wrong, and it is no catastrophe. */
export function ErrorPicture({ size = 50 }: { size?: number }) {
  // Both hooks return colors, so this one is renamed.
  const { colors: theme } = useTheme();
  const { colors, id } = usePicture();
  return (
    <Svg width={size} height={size} viewBox="0 0 50 50">
      <Shade id={id} from={colors.warm} to={theme.error.default} />
      <Circle cx={25} cy={25} r={25} fill={theme.error.default} opacity={0.14} />
      <Path
        d="M25 14L37.500 35H12.500z"
        fill={`url(#${id})`}
        stroke={`url(#${id})`}
        strokeWidth={6}
        strokeLinejoin="round"
      />
      <Path d="M25 20.500V27.500M25 33V33.100" stroke="#FFFFFF" strokeWidth={3.4} strokeLinecap="round" />
    </Svg>
  );
}
