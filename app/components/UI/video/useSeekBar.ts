import { useEffect, useMemo, useRef, useState } from 'react';
import { PanResponder } from 'react-native';

interface Player {
  paused: boolean;
  setPaused: (paused: boolean) => void;
  /** To a time in seconds. */
  seek: (time: number) => void;
}

/** Follows the video while nobody touches the bar, and leads it while somebody does: one seek at a time. */
export function useSeekBar(player: Player) {
  const [position, setPosition] = useState(0);
  const latest = useRef(player);
  useEffect(() => {
    latest.current = player;
  });

  const handlers = useMemo(() => {
    let width = 0;
    let duration = 0;
    let handle = 0;
    let grabbed = 0;
    let loading = false;
    let seeking = false;
    let scrubbing = false;
    let pausedBefore = false;

    const moveTo = (x: number) => {
      if (!x) return;
      handle = Math.min(Math.max(0, x), width);
      setPosition(handle);
    };
    const time = () => (width ? (duration * handle) / width : 0);

    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: ({ nativeEvent }) => {
        moveTo(nativeEvent.locationX);
        grabbed = handle;
        pausedBefore = latest.current.paused;
        latest.current.setPaused(false);
        seeking = true;
        scrubbing = false;
      },
      onPanResponderMove: (_, { dx }) => {
        moveTo(grabbed + dx);
        if (loading || scrubbing || time() >= duration) return;
        scrubbing = true;
        const target = time();
        setTimeout(() => latest.current.seek(target), 1);
      },
      onPanResponderRelease: () => {
        seeking = false;
        if (time() >= duration && !loading) latest.current.setPaused(true);
        else if (!scrubbing) {
          latest.current.seek(time());
          latest.current.setPaused(pausedBefore);
        }
      },
    });

    return {
      panHandlers,
      onWidth: (measured: number) => {
        width = measured;
      },
      onLoadStart: () => {
        loading = true;
      },
      onLoad: (video: { duration: number }) => {
        duration = video.duration;
        loading = false;
      },
      onProgress: ({ currentTime, seekableDuration }: { currentTime: number; seekableDuration: number }) => {
        if (!seeking && !scrubbing && seekableDuration > 0) moveTo((currentTime / seekableDuration) * width);
      },
      onSeek: () => {
        if (scrubbing && !seeking) latest.current.setPaused(pausedBefore);
        scrubbing = false;
      },
    };
  }, []);
  return { position, ...handlers };
}
