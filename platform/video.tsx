import { useVideoPlayer, VideoView as PhoneVideo } from 'expo-video';
import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoHandle {
  /** To a time in seconds. */
  seek(time: number): void;
}

export interface TextTrack {
  title?: string;
  language: string;
  type?: string;
  uri: string;
}

export interface VideoViewProps {
  source: { uri: string };
  paused?: boolean;
  muted?: boolean;
  loop?: boolean;
  /** The system's own controls. */
  controls?: boolean;
  /** Whether the whole video shows, or it fills its box. */
  fit?: 'contain' | 'cover';
  /** Texts from files of their own are shown in the browser only; the phone shows those in the video. */
  textTracks?: TextTrack[];
  selectedTextTrack?: { type: 'language'; value: string };
  onLoadStart?(): void;
  onLoad?(video: { duration: number }): void;
  onProgress?(progress: { currentTime: number; seekableDuration: number }): void;
  onSeek?(): void;
  onError?(error: Error): void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<VideoHandle>;
}

export function VideoView({ ref, ...props }: VideoViewProps) {
  const { source, paused = false, muted = false, loop = false, controls = false } = props;
  const newest = useRef(props);
  const seeking = useRef(false);
  useEffect(() => {
    newest.current = props;
  });
  const player = useVideoPlayer(source.uri, created => {
    created.timeUpdateEventInterval = 0.25;
  });

  useEffect(() => {
    const subscriptions = [
      player.addListener('sourceLoad', ({ duration }) => newest.current.onLoad?.({ duration })),
      player.addListener('statusChange', ({ status, error }) => {
        if (status === 'error') newest.current.onError?.(new Error(error?.message));
      }),
      player.addListener('timeUpdate', ({ currentTime }) => {
        if (seeking.current) {
          seeking.current = false;
          newest.current.onSeek?.();
        }
        newest.current.onProgress?.({ currentTime, seekableDuration: player.duration });
      }),
    ];
    newest.current.onLoadStart?.();
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, [player]);

  useEffect(() => {
    player.muted = muted;
    player.loop = loop;
    if (paused) player.pause();
    else player.play();
  }, [player, muted, loop, paused]);

  useImperativeHandle(ref, () => ({
    seek(time) {
      seeking.current = true;
      player.currentTime = time;
    },
  }));

  // The default surface lies outside the views: it would neither slide nor fade with its screen.
  return (
    <PhoneVideo
      surfaceType="textureView"
      player={player}
      nativeControls={controls}
      contentFit={props.fit ?? 'contain'}
      style={props.style}
    />
  );
}
