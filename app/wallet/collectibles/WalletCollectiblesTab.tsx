/*
 * Lists the account's collectible contracts between the account's name and a button for adding
 * more. The groups come from a hook and have three states that decide what is drawn: not there yet
 * gives a spinner, an empty list gives a picture, and a filled one gives rows. The name and the
 * button stay in place through all three, as they are the list's header and footer.
 */
import { FlatList, StyleSheet, View, type FlatListProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAccountLabel } from 'app/accounts/useAccountLabel';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { CardSlice } from 'app/components/UI/layout/CardSlice';
import { FadeIn } from 'app/components/UI/layout/FadeIn';
import { Spinner } from 'app/components/UI/status/Spinner';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { NoCollectiblesPicture } from 'app/images/NoCollectiblesPicture';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { space } from 'app/theme/scale';
import { useImportAsset } from '../useImportAsset';
import { CollectibleContractRow } from './CollectibleContractRow';
import { useContractGroups } from './useContractGroups';

/**
 * The pull-to-refresh control belongs to the parent, which passes it in; the tab only hands it on
 * to its list.
 */
interface WalletCollectiblesTabProps extends Pick<FlatListProps<unknown>, 'refreshControl'> {
  navigation: ScreenNavigation;
  /** The selected account. */
  address: string;
}

/** The account's collectibles on the current chain, one row for each contract. */
export function WalletCollectiblesTab({ navigation, address, refreshControl }: WalletCollectiblesTabProps) {
  // Added to the bottom padding, so the button at the end can be scrolled clear of the system's
  // bottom edge.
  const { bottom } = useSafeAreaInsets();
  const name = useAccountLabel(address);
  // Undefined until the groups are known. This must stay distinct from an empty list, or the
  // picture for an account without collectibles would show during loading.
  const groups = useContractGroups();
  const importCollectible = useImportAsset(navigation, 'collectible');

  // Rows are drawn only when there are groups, which is why the assertion on their length holds.
  // Keys are lower-case addresses, so a change in an address's letter case does not remount its
  // row. The 'no-collectibles' test id is set only once the groups are known, so a test that finds
  // it knows that loading is over.
  return (
    <FlatList
      testID="collectible-contracts"
      data={groups}
      keyExtractor={group => group.address.toLowerCase()}
      renderItem={({ item, index }) => (
        <CardSlice index={index} count={groups!.length}>
          <CollectibleContractRow item={item} navigation={navigation} />
        </CardSlice>
      )}
      refreshControl={refreshControl}
      contentContainerStyle={{ paddingTop: space.l, paddingBottom: bottom + space.l }}
      ListHeaderComponentStyle={styles.owner}
      ListHeaderComponent={
        <ThemedText bold centered numberOfLines={1}>
          {name}
        </ThemedText>
      }
      ListEmptyComponent={
        <View testID={groups && 'no-collectibles'} style={styles.empty}>
          {groups ? (
            <FadeIn>
              <View accessible accessibilityRole="image" accessibilityLabel={strings('wallet.no_nfts_yet')}>
                <NoCollectiblesPicture width={216} height={180} />
              </View>
            </FadeIn>
          ) : (
            <Spinner />
          )}
        </View>
      }
      ListFooterComponent={
        <ThemedButton
          type="normal"
          testID="add-collectible-button"
          containerStyle={styles.button}
          {...importCollectible}
        >
          {strings('wallet.add_collectibles')}
        </ThemedButton>
      }
    />
  );
}

/**
 * The fixed height of 240 leaves room for the picture, 180 high, and keeps the button from jumping
 * when the spinner gives way to it.
 */
const styles = StyleSheet.create({
  owner: { marginHorizontal: space.l, marginBottom: space.l },
  empty: { height: 240, alignItems: 'center', justifyContent: 'center' },
  button: { alignSelf: 'center', minWidth: 200, marginTop: space.xl, paddingHorizontal: space.xl },
});
