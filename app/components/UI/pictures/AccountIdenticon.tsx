/*
 * Turns an account address into a round picture, drawn either as a blockie or by `Shapeicon`, as
 * the setting in the store says. Both take the same address and size, so the frame that clips them
 * to a circle needn't know which one it holds. The exported component is memoised and draws again
 * when its props, the theme or that setting change.
 */
import { memo, useMemo } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Path, Rect, Svg } from 'react-native-svg';
import { useSelector } from 'react-redux';
import type { RootState } from 'app/store/RootState';
import { useTheme } from 'app/theme/theme';
import { FadeIn } from '../layout/FadeIn';
import { blockie } from './blockie';
import { Shapeicon } from './Shapeicon';

interface AccountIdenticonProps {
  address?: string | null;
  diameter?: number;
  customStyle?: StyleProp<ViewStyle>;
  noFadeIn?: boolean;
}

/**
 * One path holds all cells of a colour, each as a closed unit square: the cell [3, 5] becomes `M3
 * 5h1v1h-1z`.
 */
const squares = (cells: ReturnType<typeof blockie>['colorCells']) =>
  cells.map(([x, y]) => `M${x} ${y}h1v1h-1z`).join('');

function BlockieView({ address, size }: { address: string; size: number }) {
  // The cells depend on the address alone. A new size only stretches the 8 by 8 view box, so
  // nothing is computed again.
  const picture = useMemo(() => blockie(address), [address]);
  return (
    <Svg width={size} height={size} viewBox="0 0 8 8" {...{ shapeRendering: 'crispEdges' }}>
      <Rect width={8} height={8} fill={picture.background} />
      <Path d={squares(picture.colorCells)} fill={picture.color} />
      <Path d={squares(picture.spotCells)} fill={picture.spot} />
    </Svg>
  );
}

/** The round picture of an account, in the style that the user chose. */
export const AccountIdenticon = memo(function AccountIdenticon({
  address,
  diameter = 46,
  customStyle,
  noFadeIn = false,
}: AccountIdenticonProps) {
  const { colors } = useTheme();
  const useBlockieIcon = useSelector(({ settings }: RootState) => settings.useBlockieIcon);
  // This return has to stay below the hooks, which React needs to run in the same order on every
  // render.
  if (!address) return null;
  const Style = useBlockieIcon ? BlockieView : Shapeicon;
  const picture = <Style address={address} size={diameter} />;

  // The address is the key of `FadeIn`, so another account mounts a new one instead of swapping
  // the picture inside the old.
  return (
    <View
      aria-hidden
      style={[
        { width: diameter, height: diameter, borderRadius: diameter / 2, overflow: 'hidden' },
        { backgroundColor: colors.background.alternative },
        customStyle,
      ]}
    >
      {noFadeIn ? picture : <FadeIn key={address}>{picture}</FadeIn>}
    </View>
  );
});
