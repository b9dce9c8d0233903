/*
 * Picks what to show for a collectible: its film if the caller allows that, else a still picture,
 * with a box of words handed along as the fallback. All of them sit in the same frame, whose size
 * comes from the flags and whose ground may come from the collectible itself. The choice is made
 * anew on each render from the props and the window's size; the component keeps no state of its
 * own.
 */
import { memo } from 'react';
import { StyleSheet, Text, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import type { CollectibleMetadata } from 'kit/controllers/collectibleMetadata';
import { isRemoteSource } from 'kit/links/isPictureSource';
import { ScreenScaler } from '../layout/ScreenScaler';
import { RemoteImage } from '../TokenLogos/RemoteImage';
import { VideoPlayerView } from '../video/VideoPlayerView';

type Shown = 'name' | 'image' | 'imagePreview' | 'animation' | 'backgroundColor';

export interface CollectibleMediaProps {
  /**
   * Each shown field may be missing or null, so the code below has to cope with both.
   */
  collectible: { address?: string; tokenId?: string | number } & {
    [Field in Shown]?: CollectibleMetadata[Field] | null;
  };
  tiny?: boolean;
  small?: boolean;
  big?: boolean;
  /** As wide as its place. */
  cover?: boolean;
  /**
   * Permission only: the film must also be a remote `.mp4`, or the still picture is drawn.
   */
  renderAnimation?: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * Reaches the video player alone; a still picture never calls it.
   */
  onClose?: () => void;
}

/** Below this height a full-width picture would leave no room for its words. */
const MEDIUM_DEVICE_HEIGHT = 736;

const square = (side: number) => ({ width: side, height: side });

/** A collectible's video or picture, or else its name: never an empty box. */
export const CollectibleMedia = memo(function CollectibleMedia({
  collectible,
  tiny,
  small,
  big,
  cover,
  renderAnimation,
  style,
  onClose,
}: CollectibleMediaProps) {
  const { colors } = useTheme();
  const screen = useWindowDimensions();
  const { address, name, tokenId, image, imagePreview, animation, backgroundColor } = collectible;
  const isMediumDevice = screen.height < MEDIUM_DEVICE_HEIGHT;
  // The height follows from this width. A window of 375 by 812 keeps 375, scaled by 375/414 to
  // about 340; one of 375 by 667 is below the limit, so 343 gives about 311. From 414 up the
  // height equals the width, as the scaler does not enlarge.
  const coverWidth = screen.width - (isMediumDevice ? 32 : 0);
  // The colour is expected as 3, 6 or 8 hex digits without a `#`, which is added below. Anything
  // else, null included, leaves the frame without a ground of its own.
  const hasGround = /^([\da-f]{3}|[\da-f]{6}|[\da-f]{8})$/i.test(backgroundColor ?? '');
  // Later entries win, so `cover` overrides the fixed squares and the caller's style overrides
  // everything.
  const frame: StyleProp<ViewStyle> = [
    styles.frame,
    hasGround && {
      backgroundColor: `#${backgroundColor}`,
    },
    tiny && square(32),
    small && square(50),
    big && square(260),
    cover && { width: '100%', height: ScreenScaler.scale(coverWidth, { baseModel: 2 }) },
    style,
  ];

  if (renderAnimation && animation?.includes('.mp4') && isRemoteSource(animation))
    return (
      <View style={frame}>
        <VideoPlayerView uri={animation} onClose={onClose} style={styles.video} />
      </View>
    );

  // Gives the whole label, such as `Sunrise #12`, or in the tiny form just the first character.
  // `Array.from` splits by code point, so an emoji at the start is not cut in half; an empty or
  // missing name gives C.
  const placeholder = (
    <View
      style={[
        styles.placeholder,
        { backgroundColor: colors.background.alternative, borderColor: colors.border.muted },
      ]}
    >
      <Text
        numberOfLines={small ? 3 : 6}
        style={[
          tiny ? typography.heading : big ? typography.body : small ? styles.small : typography.small,
          styles.words,
          { color: colors.text.alternative },
        ]}
      >
        {tiny ? (Array.from(name ?? '')[0] ?? 'C') : `${name ?? ''} #${tokenId ?? ''}`}
      </Text>
    </View>
  );
  // Without an address no picture is asked for, even if there is an image. `||` rather than `??`
  // makes an empty preview fall through to the image, and an empty image to `undefined`.
  return (
    <View style={frame}>
      <RemoteImage
        fadeIn
        resizeMode="contain"
        source={{ uri: (address && ((small && imagePreview) || image)) || undefined }}
        fallback={placeholder}
        placeholderStyle={hasGround && styles.clear}
      />
    </View>
  );
});

/**
 * `clear` is handed over only with a valid ground colour, so that the frame's colour can show
 * through.
 */
const styles = StyleSheet.create({
  frame: { borderRadius: radius.m, overflow: 'hidden' },
  video: { flexGrow: 1, minHeight: 10 },
  placeholder: {
    flex: 1,
    alignSelf: 'stretch',
    justifyContent: 'center',
    padding: space.xxs,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.m,
  },
  clear: { backgroundColor: 'transparent' },
  small: { ...typography.caption, fontSize: 10, lineHeight: 13 },
  words: { textAlign: 'center' },
});
