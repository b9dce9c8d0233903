/*
 * Fills the top of a card at the height it is given. The address decides the kind: a video is
 * shown paused and muted under a play sign, while a picture, or no address at all, goes to Picture
 * with an icon as fallback. The height is set on the outer view, so neither kind can change the
 * card's layout.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from 'app/components/UI/pictures/Icon';
import { Picture } from 'app/components/UI/pictures/Picture';
import { isVideo } from 'app/service/texts/isVideo';
import { useMarketColors } from 'app/theme/marketColors';
import { useTheme } from 'app/theme/theme';
import { VideoView } from 'platform/video';

/** The first picture of a post, or its video at rest. It takes no touches: they are the card's. */
export function PostCover({ uri, height }: { uri?: string; height: number }) {
  const { well, quiet } = useMarketColors();
  const { overlay } = useTheme().colors;
  return (
    <View style={[styles.centered, styles.untouched, { height, backgroundColor: well }]}>
      {uri && isVideo(uri) ? (
        <>
          <VideoView source={{ uri }} paused muted fit="cover" style={StyleSheet.absoluteFill} />
          <View
            testID="play-icon"
            style={[styles.centered, styles.play, { backgroundColor: overlay.default }]}
          >
            <Icon name="play" size={24} color={overlay.inverse} />
          </View>
        </>
      ) : (
        <Picture source={uri} width="100%" fallback={<Icon name="image" size={32} color={quiet} />} />
      )}
    </View>
  );
}

/**
 * The play sign is a circle because its radius of 25 is half its side of 50.
 */
const styles = StyleSheet.create({
  centered: { alignItems: 'center', justifyContent: 'center' },
  untouched: { pointerEvents: 'none' },
  play: { width: 50, height: 50, borderRadius: 25 },
});
