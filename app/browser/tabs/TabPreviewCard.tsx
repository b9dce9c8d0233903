/*
 * Draws one tab as a bordered card: a header with icon and title, and below it the saved picture
 * or the page address. The title and icon depend on whether the address shares the home page's
 * origin. The card holds no state; pressing its body or its close button only calls the parent's
 * callbacks, and the parent decides what changes.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { Picture } from 'app/components/UI/pictures/Picture';
import { SiteFavicon } from 'app/components/UI/pictures/SiteFavicon';
import { headEllipsis } from 'app/components/UI/text/headEllipsis';
import { AppDefaults } from 'app/engine/AppDefaults';
import { getHost, getUrlObj } from 'app/engine/browserInput';
import { strings } from 'app/i18n/strings';
import { HeronPicture } from 'app/images/HeronPicture';
import type { BrowserTab } from 'app/store/slices/browser';
import { radius, space, touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface Props {
  tab: BrowserTab;
  /**
   * Given by the parent, which also computes its scroll offset from it, so the card must not
   * choose a height of its own.
   */
  height: number;
  isActiveTab: boolean;
  onSwitch(): void;
  onClose(): void;
}

/** A tab's site over its last picture, or over its address where there is none. */
export function TabPreviewCard({ tab: { url, image }, height, isActiveTab, onSwitch, onClose }: Props) {
  const { colors } = useTheme();
  // Compares origins, not whole addresses, so a deeper page or a different query on the home site
  // still counts as home and is titled as a new tab.
  const isHome = getUrlObj(url).origin === getUrlObj(AppDefaults.HOMEPAGE_URL).origin;
  const title = isHome ? strings('browser.new_tab') : getHost(url);
  const borderColor = isActiveTab ? colors.primary.default : colors.border.muted;
  // Built whether or not there is a picture, and handed to Picture as its fallback.
  const address = (
    <Text numberOfLines={3} style={[typography.caption, styles.address, { color: colors.text.muted }]}>
      {url}
    </Text>
  );
  // The close button is a sibling of the large Pressable, not a child, so closing a tab does not
  // also count as switching to it. It comes last in order to lie above the header.
  return (
    <View
      testID="tab-card"
      style={[styles.card, { height, borderColor, backgroundColor: colors.background.default }]}
    >
      <Pressable
        role="button"
        aria-label={title}
        aria-current={isActiveTab}
        onPress={onSwitch}
        style={styles.fill}
      >
        <View style={[styles.header, { borderColor: colors.border.muted }]}>
          {isHome ? <HeronPicture size={22} /> : <SiteFavicon url={url} size={22} />}
          <Text
            numberOfLines={1}
            ellipsizeMode="head"
            style={[typography.smallBold, styles.title, { color: colors.text.default }]}
          >
            {title}
          </Text>
        </View>
        <View style={styles.fill}>
          <Picture source={image && { uri: image }} width="100%" fallback={address} />
        </View>
      </Pressable>
      <IconButton
        name="close"
        size={20}
        label={strings('browser.close')}
        onPress={onClose}
        style={styles.close}
      />
    </View>
  );
}

/**
 * The header is one touchTarget high and keeps the same width free on its right, which is the
 * corner where the absolutely placed close button sits. Changing one of these means changing the
 * other.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 2, borderRadius: radius.l, overflow: 'hidden' },
  fill: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    height: touchTarget,
    paddingLeft: space.m,
    paddingRight: touchTarget,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  title: { flexShrink: 1, ...headEllipsis },
  address: { maxWidth: '100%', paddingHorizontal: space.l, textAlign: 'center' },
  close: { position: 'absolute', top: 0, right: 0 },
});
