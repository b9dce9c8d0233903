import { Image, type ImageContentFit, type ImageSource } from 'expo-image';
import { useState, type ReactNode } from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { fontStyles, useTheme } from 'app/theme/theme';
import { isPictureSource } from 'kit/links/isPictureSource';

export interface PictureProps {
  /** A text is an address from outside, loaded only from the web or as data. A file of our own comes as `{ uri }`. */
  source?: string | number | ImageSource | null;
  width: number | `${number}%`;
  height?: number | `${number}%`;
  radius?: number;
  fit?: ImageContentFit;
  /** Drawn when there is no picture or it cannot be loaded; a text is drawn as its first letter. */
  fallback?: ReactNode;
  fadeIn?: boolean;
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
}

/** A picture that keeps its place while it loads, fades in, and stays a calm shape when it fails. */
export function Picture({
  source,
  width,
  height = width,
  radius = 0,
  fit = 'cover',
  fallback,
  fadeIn = true,
  onError,
  style,
  accessibilityLabel,
  testID,
}: PictureProps) {
  const { colors } = useTheme();
  const key = typeof source === 'object' ? source?.uri : source;
  const [failed, setFailed] = useState<unknown>();
  const missing = !key || failed === key || (typeof source === 'string' && !isPictureSource(source));
  const letter = typeof fallback === 'string' ? Array.from(fallback.trim())[0]?.toUpperCase() : undefined;

  return (
    <View
      testID={testID}
      accessible={!!accessibilityLabel}
      accessibilityRole={accessibilityLabel ? 'image' : undefined}
      accessibilityLabel={accessibilityLabel}
      style={[
        {
          width,
          height,
          borderRadius: radius,
          overflow: 'hidden',
          alignItems: 'center',
          justifyContent: 'center',
        },
        (letter || !missing || !fallback) && { backgroundColor: `${colors.text.default}12` },
        style,
      ]}
    >
      {missing ? (
        letter ? (
          <Text
            allowFontScaling={false}
            style={{
              ...fontStyles.bold,
              color: colors.text.alternative,
              fontSize: typeof width === 'number' ? Math.round(width * 0.42) : 18,
            }}
          >
            {letter}
          </Text>
        ) : (
          fallback
        )
      ) : (
        <Image
          source={typeof source === 'string' ? { uri: source } : source}
          style={{ width: '100%', height: '100%' }}
          contentFit={fit}
          transition={fadeIn ? 200 : 0}
          recyclingKey={String(key)}
          alt={accessibilityLabel ?? ''}
          onError={() => {
            setFailed(key);
            onError?.();
          }}
        />
      )}
    </View>
  );
}
