import { useState } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import type { TextTrack, VideoViewProps } from 'platform/video';
import { ControlledVideoPlayer } from './ControlledVideoPlayer';
import { MediaStatusOverlay } from './MediaStatusOverlay';

interface VideoPlayerViewProps {
  uri: string;
  style?: StyleProp<ViewStyle>;
  onClose?: () => void;
  textTracks?: TextTrack[];
  selectedTextTrack?: VideoViewProps['selectedTextTrack'];
}

/** Plays a video from the web, silently and over and over. */
export function VideoPlayerView({ uri, style, onClose, ...tracks }: VideoPlayerViewProps) {
  const [loading, setLoading] = useState(true);
  const [error, setError] = useState(false);
  return (
    <View style={style}>
      <ControlledVideoPlayer
        {...tracks}
        source={{ uri }}
        onClose={onClose}
        onLoad={() => setLoading(false)}
        onError={() => setError(true)}
      />
      {loading ? <MediaStatusOverlay error={error} onClose={onClose} /> : null}
    </View>
  );
}
