/*
 * Shows the current chain's dapps on three shelves, with two shortcuts to web pages after the
 * first. The hot and new lists come from useDappLists, while the history is read here from the
 * phone. A visit goes round in a loop: a row opens the dapp and records it, then calls countVisit,
 * and the raised count makes the effect read the history again.
 */
import { useEffect, useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { settings } from 'app/buildSettings';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import { Icon } from 'app/components/UI/pictures/Icon';
import type { IconName } from 'app/components/UI/pictures/iconNames';
import { strings } from 'app/i18n/strings';
import type { Navigation } from 'app/navigation/routeTypes';
import { DappUrlHelper } from 'app/service/DappUrlHelper';
import { chainIdSelector } from 'app/store/slices/engine';
import { space } from 'app/theme/scale';
import { baseStyles, useTheme } from 'app/theme/theme';
import type { DappEntry } from './DappEntry';
import { DappEntryRow } from './DappEntryRow';
import { DappIconTile } from './DappIconTile';
import { readDappHistory } from './dappLists';
import { Shelf } from './Shelf';
import { useDappLists } from './useDappLists';

/** The dapps of the current chain: those last visited, the hot ones and the new ones. */
export function DappListPage({ navigation }: { navigation: Navigation }) {
  const { colors } = useTheme();
  const chainId = useSelector(chainIdSelector);
  const { hotList, newList } = useDappLists(chainId);
  const [history, setHistory] = useState<DappEntry[]>([]);
  // The number itself is never shown; it only has to change, so that the effect below runs again.
  const [visits, countVisit] = useReducer((count: number) => count + 1, 0);
  // The void operator drops the promise, since an effect may return nothing but a cleanup
  // function.
  useEffect(() => void readDappHistory(chainId).then(setHistory), [chainId, visits]);

  const shortcut = (text: string, icon: IconName, path: string) => (
    <ThemedButton
      type="normal"
      onPress={() => DappUrlHelper.gotoSimpleUrl(settings.makerUrl + path, navigation)}
      containerStyle={baseStyles.flexGrow}
      childGroupStyle={styles.row}
    >
      <Icon name={icon} size={18} color={colors.primary.default} />
      {text}
    </ThemedButton>
  );
  // Each inner list is one column, so seven dapps stand as three, three and one. Places serve as
  // keys because entries have no id and may lack a name, and the loading placeholders are all the
  // same object.
  const columns = (list: DappEntry[][]) =>
    list.map((column, place) => (
      <View key={place} testID="dapp-column">
        {column.map((item, row) => (
          <DappEntryRow key={row} item={item} navigation={navigation} itemClick={countVisit} />
        ))}
      </View>
    ));

  // The history uses tiles, which do not call countVisit; opening a dapp from there leaves the
  // order of the shelf as it is.
  return (
    <MenuPage testID="dapp-list">
      <Shelf title={strings('nft.dapp_history')}>
        {history.map((item, place) => (
          <DappIconTile key={place} item={item} navigation={navigation} />
        ))}
      </Shelf>
      <View style={styles.row}>
        {shortcut(strings('nft.send_readpackage'), 'gift', '/gacha')}
        {shortcut(strings('nft.dapp_ongoing_airdrop'), 'sparkles', '/ino')}
      </View>
      <Shelf title={strings('nft.dapp_hot')}>{columns(hotList)}</Shelf>
      <Shelf title={strings('nft.dapp_new')}>{columns(newList)}</Shelf>
    </MenuPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.s },
});
