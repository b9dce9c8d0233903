import { useEffect, useState } from 'react';
import { View } from 'react-native';

/**
 * Native views stand in the tree under their test identifier, with all their properties: a test tells what
 * happens in them, as in `fireEvent(screen.getByTestId('camera'), 'barcodeScanned', { data: 'text' })`.
 */
const standIn = (testID: string) =>
  function StandIn(props: object) {
    return <View testID={testID} {...props} />;
  };

export const camera = { CameraView: standIn('camera') };

export const webView = { __esModule: true, default: standIn('web-page') };

/** A player whose events a test emits: `screen.getByTestId('video').props.player.emit('sourceLoad', …)`. */
function createPlayer() {
  const listeners: [string, (event: unknown) => void][] = [];
  return {
    duration: 0,
    currentTime: 0,
    muted: false,
    loop: false,
    playing: false,
    play() {
      this.playing = true;
    },
    pause() {
      this.playing = false;
    },
    addListener(name: string, listener: (event: unknown) => void) {
      listeners.push([name, listener]);
      return {
        remove: () =>
          listeners.splice(
            listeners.findIndex(entry => entry[1] === listener),
            1,
          ),
      };
    },
    emit: (name: string, event: unknown) =>
      listeners.filter(entry => entry[0] === name).forEach(entry => entry[1](event)),
  };
}

export const video = {
  VideoView: standIn('video'),
  useVideoPlayer(_source: string, setUp: (player: object) => void) {
    const [player] = useState(createPlayer);
    useEffect(() => setUp(player), [player, setUp]);
    return player;
  },
};
