import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ClipboardHelper } from 'app/components/ClipboardHelper';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { Picture } from 'app/components/UI/pictures/Picture';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { showToast } from 'app/components/UI/sheets/Toast';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import { useLocale } from 'app/i18n/useLocale';
import { tileLook } from 'app/marketplace/tiles/tileLook';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space } from 'app/theme/scale';
import { shareText } from 'platform/share';
import { posterFor } from './poster';
import { savePoster } from './savePoster';

interface InviteShareModalProps {
  visible: boolean;
  invitationLink: string;
  onClose(): void;
}

/** The width of a poster, for a height of 1. */
const POSTER_SHAPE = 0.731;
/** The room that the sheet needs above and below the poster. */
const CONTROLS_HEIGHT = 310;

const shortLink = (link: string) => (link.length > 14 ? `${link.slice(0, 12)}...${link.slice(-10)}` : link);

/** The invitation poster, and three ways to pass the invitation on. */
export function InviteShareModal({ visible, invitationLink, onClose }: InviteShareModalProps) {
  const colors = useMarketColors();
  const poster = posterFor(useLocale());
  const { width, height } = useWindowDimensions();
  const posterWidth = Math.min(0.9 * width, (height - CONTROLS_HEIGHT) * POSTER_SHAPE);

  async function copy() {
    await ClipboardHelper.setString(invitationLink);
    showToast(strings('borvik.Copy'), { duration: 2000 });
    onClose();
  }

  function download() {
    onClose();
    void savePoster(poster.url);
  }

  const share = () =>
    shareText({ url: invitationLink })
      .then(
        () => showToast(strings('lang0801.shared')),
        () => showToast(strings('lang0801.not_shared')),
      )
      .finally(onClose);

  return (
    <BottomSheet
      testID="invite-share"
      title={strings('lang0801.invitation_link')}
      isVisible={visible}
      onClose={onClose}
      style={styles.sheet}
    >
      <Picture
        testID="invite-poster"
        accessibilityLabel={strings('borvik.invite1')}
        source={poster.picture}
        width={posterWidth}
        height={posterWidth / POSTER_SHAPE}
        radius={radius.l}
        style={styles.poster}
      />
      <View style={[tileLook.row, styles.link, { backgroundColor: colors.tint }]}>
        <ShopText ink="accent" numberOfLines={1} style={tileLook.rest}>
          {shortLink(invitationLink)}
        </ShopText>
        <IconButton
          name="copy"
          color={colors.accent}
          label={strings('borvik.copyclip')}
          onPress={() => copy().catch(AppLogger.error)}
        />
      </View>
      <View style={tileLook.row}>
        <ShopButton
          look="soft"
          label={strings('lang0801.download')}
          onPress={download}
          style={tileLook.rest}
        />
        <ShopButton label={strings('lang0801.share')} onPress={share} style={tileLook.rest} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: space.m, paddingHorizontal: '5%' },
  poster: { alignSelf: 'center' },
  link: { paddingLeft: space.l, paddingRight: space.xs, borderRadius: radius.m },
});
