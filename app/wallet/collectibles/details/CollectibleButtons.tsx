/*
 * Draws the row of actions for one collectible and carries out two of them itself: sharing goes to
 * the platform's share call, and the star dispatches to the store. Sending is handed back to the
 * parent through `onSend`. The star's look is read from the store, so a press changes it only by
 * way of the dispatched action.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { Icon } from 'app/components/UI/pictures/Icon';
import { AppDefaults } from 'app/engine/AppDefaults';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import {
  addFavoriteCollectible,
  isCollectibleInFavoritesSelector,
  removeFavoriteCollectible,
} from 'app/store/slices/collectibles';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import type { Collectible } from 'kit/controllers/CollectiblesController';
import { shareText } from 'platform/share';
import { currentHolder } from '../../currentHolder';

export interface CollectibleButtonsProps {
  collectible: Collectible;
  tradable: boolean;
  onSend: () => void;
}

/**
 * Puts the collectible's link on the first line of the message and the wallet's homepage on the
 * second.
 */
function share(link: string) {
  const message = [
    `${strings('collectible.share_check_out_nft')} ${link}`,
    `${strings('collectible.share_via')} ${AppDefaults.SHORT_HOMEPAGE_URL}`,
  ].join('\n');
  // Nobody awaits the share, so a rejection has to be caught here; it ends in the log, and the
  // user sees no error.
  shareText({ message }).catch(AppLogger.error);
}

/** Send, share, and the favourite's star. */
export function CollectibleButtons({ collectible, tradable, onSend }: CollectibleButtonsProps) {
  const dispatch = useDispatch();
  const color = useTheme().colors.primary.default;
  const isFavorite = useSelector((state: RootState) => isCollectibleInFavoritesSelector(state, collectible));
  const { externalLink } = collectible;
  // The holder is asked for at the press, not at render, so the action carries the address and
  // chain of that moment. `isFavorite` comes from the last render and picks between removing and
  // adding.
  const toggleFavorite = () => {
    const { address, chainId } = currentHolder();
    dispatch(
      (isFavorite ? removeFavoriteCollectible : addFavoriteCollectible)(address, chainId, collectible),
    );
  };
  // Send and share are left out altogether when they cannot be used, and an empty link counts as
  // none. The star is always there.
  return (
    <View style={styles.row}>
      {tradable ? (
        <ThemedButton type="rounded-normal" onPress={onSend} containerStyle={[styles.button, styles.wide]}>
          {strings('asset_overview.send_button')}
        </ThemedButton>
      ) : null}
      {externalLink ? (
        <ThemedButton
          type="rounded-normal"
          accessibilityLabel={strings('browser.share')}
          onPress={() => share(externalLink)}
          containerStyle={styles.button}
        >
          <Icon name="share" color={color} />
        </ThemedButton>
      ) : null}
      <ThemedButton
        type="rounded-normal"
        accessibilityRole="switch"
        aria-checked={isFavorite}
        accessibilityLabel={strings('browser.add_to_favorites')}
        onPress={toggleFavorite}
        containerStyle={styles.button}
      >
        <Icon name="star" color={color} filled={isFavorite} />
      </ThemedButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m, marginTop: space.m },
  button: { minWidth: 54, height: 54, borderWidth: 1.5, backgroundColor: 'transparent' },
  wide: { flex: 1 },
});
