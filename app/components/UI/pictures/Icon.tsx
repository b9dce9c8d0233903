import { useEffect, useReducer, type ComponentType } from 'react';
import { View, type AccessibilityProps, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Path, Svg } from 'react-native-svg';
import { useTheme } from 'app/theme/theme';
import { glyphName, strokesOf } from './iconNames';

/** For what has no line drawing. Each set is a font of its own and is loaded when its first icon is drawn. */
const loaders = {
  Feather: () => import('@expo/vector-icons/Feather'),
  FontAwesome: () => import('@expo/vector-icons/FontAwesome'),
  Ionicons: () => import('@expo/vector-icons/Ionicons'),
  MaterialCommunityIcons: () => import('@expo/vector-icons/MaterialCommunityIcons'),
  MaterialIcons: () => import('@expo/vector-icons/MaterialIcons'),
};

export type IconSet = keyof typeof loaders;

type Glyph = ComponentType<{ name: string; size: number; color: string; style?: StyleProp<TextStyle> }>;

/** Small icons need stronger lines than large ones to look alike. */
const strokeWidth = (size: number) => 1.8 * Math.sqrt(24 / size);

const loaded: Partial<Record<IconSet, Glyph>> = {};

async function loadIcons(set: IconSet): Promise<void> {
  loaded[set] ??= (await loaders[set]()).default as unknown as Glyph;
}

export interface IconProps extends AccessibilityProps {
  set?: IconSet;
  name: string;
  size?: number;
  color?: string;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

/** Decoration for screen readers unless it has a label. */
export function Icon({
  set = 'Ionicons',
  name,
  size = 24,
  color,
  style,
  testID,
  accessibilityLabel,
  ...accessibility
}: IconProps) {
  const { colors } = useTheme();
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);
  const strokes = strokesOf(name);
  const Glyph = loaded[set];
  const ink = color ?? colors.icon.default;
  useEffect(() => {
    if (Glyph || strokes) return undefined;
    let mounted = true;
    loadIcons(set).then(
      () => mounted && drawAgain(),
      () => undefined,
    );
    return () => {
      mounted = false;
    };
  }, [Glyph, set, strokes]);

  return (
    <View
      testID={testID}
      accessible={!!accessibilityLabel}
      accessibilityRole={accessibilityLabel ? 'image' : undefined}
      accessibilityLabel={accessibilityLabel}
      aria-hidden={accessibilityLabel ? undefined : true}
      {...accessibility}
      style={{ minWidth: size, minHeight: size, alignItems: 'center', justifyContent: 'center' }}
    >
      {strokes ? (
        <Svg width={size} height={size} viewBox="0 0 24 24" style={style as StyleProp<ViewStyle>}>
          <Path
            d={strokes}
            fill="none"
            stroke={ink}
            strokeWidth={strokeWidth(size)}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </Svg>
      ) : Glyph ? (
        <Glyph name={glyphName(name)} size={size} color={ink} style={style} />
      ) : null}
    </View>
  );
}
