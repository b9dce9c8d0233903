import { useCallback, useEffect, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { strings } from 'app/i18n/strings';
import { radius, space, touchTarget } from 'app/theme/scale';
import { VideoView, type VideoHandle, type VideoViewProps } from 'platform/video';
import { nativeDriver } from '../layout/nativeDriver';
import { Icon } from '../pictures/Icon';
import type { IconName } from '../pictures/iconNames';
import { SeekBar } from './SeekBar';
import { useSeekBar } from './useSeekBar';

interface ControlledVideoPlayerProps extends Pick<
  VideoViewProps,
  'source' | 'textTracks' | 'selectedTextTrack'
> {
  /** Length of the fade of the controls, in milliseconds. */
  controlsAnimationTiming?: number;
  /** How long the controls stay without a touch. */
  controlsToggleTiming?: number;
  displayTopControls?: boolean;
  displayBottomControls?: boolean;
  onClose?: () => void;
  onLoad?: () => void;
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The controls come with a tap and go by themselves. */
function useFadingControls(fadeTime: number, stayTime: number) {
  const opacity = useRef(new Animated.Value(0)).current;
  const hidden = useRef(true);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const fade = useCallback(
    (toValue: number, then?: () => void) =>
      Animated.timing(opacity, { toValue, duration: fadeTime, useNativeDriver: nativeDriver }).start(
        ({ finished }) => finished && then?.(),
      ),
    [opacity, fadeTime],
  );
  const hideLater = useCallback(() => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      hidden.current = true;
      fade(0);
    }, stayTime);
  }, [fade, stayTime]);
  const tap = useCallback(() => {
    if (!hidden.current) return hideLater();
    hidden.current = false;
    fade(1, hideLater);
  }, [fade, hideLater]);
  return [opacity, tap] as const;
}

interface ControlProps {
  icon: IconName;
  label: string;
  onPress: () => void;
}

const Control = ({ icon, label, onPress }: ControlProps) => (
  <Pressable accessibilityRole="button" accessibilityLabel={label} onPress={onPress} style={styles.control}>
    <Icon name={icon} size={20} color="#FFFFFF" />
  </Pressable>
);

/** A video with controls of our own. It starts at once, without sound, and begins again at its end. */
export function ControlledVideoPlayer({
  source,
  textTracks,
  selectedTextTrack,
  controlsAnimationTiming = 500,
  controlsToggleTiming = 5000,
  displayTopControls = true,
  displayBottomControls = true,
  onClose,
  onLoad,
  onError,
  style,
}: ControlledVideoPlayerProps) {
  const [paused, setPaused] = useState(false);
  const [muted, setMuted] = useState(true);
  const [opacity, tap] = useFadingControls(controlsAnimationTiming, controlsToggleTiming);
  const video = useRef<VideoHandle>(null);
  const seek = useCallback((time: number) => video.current?.seek(time), []);
  const bar = useSeekBar({ paused, setPaused, seek });

  return (
    <Pressable accessible={false} tabIndex={-1} onPress={tap} style={[styles.player, style]}>
      <VideoView
        ref={video}
        source={source}
        paused={paused}
        muted={muted}
        loop
        textTracks={textTracks}
        selectedTextTrack={selectedTextTrack}
        onLoadStart={bar.onLoadStart}
        onLoad={loaded => {
          onLoad?.();
          bar.onLoad(loaded);
        }}
        onError={onError}
        onProgress={bar.onProgress}
        onSeek={bar.onSeek}
        style={StyleSheet.absoluteFill}
      />
      {onClose && displayTopControls ? (
        <Animated.View style={[styles.top, { opacity }]}>
          <Control icon="close" label={strings('navigation.close')} onPress={onClose} />
        </Animated.View>
      ) : null}
      {displayBottomControls ? (
        <Animated.View style={[styles.bottom, { opacity }]}>
          <Control
            icon={paused ? 'play' : 'pause'}
            label={strings(paused ? 'controls.play' : 'controls.pause')}
            onPress={() => setPaused(!paused)}
          />
          <SeekBar position={bar.position} onWidth={bar.onWidth} {...bar.panHandlers} />
          <Control
            icon={muted ? 'volume-mute' : 'volume-high'}
            label={strings(muted ? 'controls.unmute' : 'controls.mute')}
            onPress={() => setMuted(!muted)}
          />
        </Animated.View>
      ) : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  player: { flex: 1, borderRadius: radius.m, overflow: 'hidden' },
  top: { position: 'absolute', top: space.s, right: space.s },
  bottom: {
    position: 'absolute',
    left: space.s,
    right: space.s,
    bottom: space.s,
    flexDirection: 'row',
    gap: space.s,
  },
  control: {
    width: touchTarget,
    height: touchTarget,
    borderRadius: radius.s,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});
