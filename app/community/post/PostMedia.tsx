import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ShopText } from 'app/components/shop/ShopText';
import { Carousel } from 'app/components/UI/layout/Carousel';
import { Picture } from 'app/components/UI/pictures/Picture';
import { strings } from 'app/i18n/strings';
import { isVideo } from 'app/service/texts/isVideo';
import { useMarketColors } from 'app/theme/marketColors';
import { VideoView } from 'platform/video';
import { mediaRatio, type Size } from './mediaRatio';

/** The pictures or the video at the top of a post, from edge to edge. */
export function PostMedia({ files, sizes }: { files: string[]; sizes: Size[] }) {
  const screen = useWindowDimensions();
  const { well } = useMarketColors();
  const isInSight = useIsFocused();
  if (!files.length) return null;
  const { width } = screen;
  const isOneVideo = files.length === 1 && isVideo(files[0]);
  const box = { width, height: Math.round(isOneVideo ? width : width / mediaRatio(sizes, screen)) };

  return (
    <Carousel
      frame={box}
      testID="post-media"
      autoplay={isInSight && !files.some(isVideo)}
      style={{ backgroundColor: well }}
    >
      {files.map((uri, index) =>
        isVideo(uri) ? (
          <Player key={index} uri={uri} box={box} />
        ) : (
          <Picture key={index} {...box} source={uri} fit="contain" fallback={<Missing />} />
        ),
      )}
    </Carousel>
  );
}

const Missing = () => <ShopText ink="quiet">{strings('media_player.not_found')}</ShopText>;

/** The player goes while another screen covers the page, so that nothing is heard from there. */
function Player({ uri, box }: { uri: string; box: Size }) {
  const isInSight = useIsFocused();
  const [hasFailed, setFailed] = useState(false);
  return (
    <View style={[box, styles.centered]}>
      {hasFailed ? (
        <Missing />
      ) : (
        isInSight && (
          <VideoView source={{ uri }} paused controls onError={() => setFailed(true)} style={box} />
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({ centered: { alignItems: 'center', justifyContent: 'center' } });
