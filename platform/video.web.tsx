import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { VideoViewProps } from './video';

export type { TextTrack, VideoHandle, VideoViewProps } from './video';

/** A browser starts a video by itself only while it is muted. */
export function VideoView({ ref, ...props }: VideoViewProps) {
  const { source, paused = false, muted = false, loop, controls, textTracks = [], selectedTextTrack } = props;
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    if (paused) video.current?.pause();
    else video.current?.play().catch(() => {});
  }, [paused, source.uri]);
  useImperativeHandle(ref, () => ({
    seek(time) {
      if (video.current) video.current.currentTime = time;
    },
  }));
  return (
    <View style={props.style}>
      <video
        ref={video}
        src={source.uri}
        muted={muted}
        loop={loop}
        controls={controls}
        playsInline
        crossOrigin={textTracks.length ? 'anonymous' : undefined}
        style={{ width: '100%', height: '100%', objectFit: props.fit ?? 'contain' }}
        onLoadStart={props.onLoadStart}
        onLoadedMetadata={({ currentTarget }) => props.onLoad?.({ duration: currentTarget.duration })}
        onTimeUpdate={({ currentTarget: { currentTime, duration } }) =>
          props.onProgress?.({ currentTime, seekableDuration: duration || 0 })
        }
        onSeeked={props.onSeek}
        onError={() =>
          props.onError?.(new Error(video.current?.error?.message || 'The video cannot be played'))
        }
      >
        {textTracks.map(({ uri, language, title }) => (
          <track
            key={uri}
            src={uri}
            srcLang={language}
            label={title}
            default={selectedTextTrack?.value === language}
          />
        ))}
      </video>
    </View>
  );
}
