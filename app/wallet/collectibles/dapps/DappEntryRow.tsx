/*
 * Draws a dapp with its picture, name and description, and opens it on press. A visit that really
 * opened is written to the history, and only then is the parent told, so that it can read the
 * history again and find the visit there.
 */
import { StyleSheet, View } from 'react-native';
import { PressableRow } from 'app/components/UI/buttons/PressableRow';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import type { Navigation } from 'app/navigation/routeTypes';
import { DappUrlHelper } from 'app/service/DappUrlHelper';
import { radius, space } from 'app/theme/scale';
import { baseStyles } from 'app/theme/theme';
import { currentHolder } from '../../currentHolder';
import { NftPicture } from '../NftPicture';
import type { DappEntry } from './DappEntry';
import { openDapp } from './openDapp';

interface DappEntryRowProps {
  item: DappEntry;
  navigation?: Navigation;
  /** Called once the visit stands in the history. */
  itemClick?: () => void;
}

/**
 * Any language starting with 'zh' gets the Chinese text, exactly 'ja' the Japanese one, and the
 * rest English. A missing description is not replaced by another language's.
 */
function describe(item: DappEntry) {
  const language = strings('nft.language');
  if (language.startsWith('zh')) return item.description_cn;
  return language === 'ja' ? item.description_jp : item.description_en;
}

/** A dapp with a line about what it does. */
export function DappEntryRow({ item, navigation, itemClick }: DappEntryRowProps) {
  // An entry without a picture opens but is not recorded. Loading placeholders have neither
  // address nor picture, so they leave no trace. If recording fails, the dapp stays open and
  // itemClick is not called.
  const visit = () => {
    if (openDapp(item, navigation) && item.img)
      DappUrlHelper.addDappHistory(item, currentHolder().chainId).then(itemClick, () => undefined);
  };
  return (
    <PressableRow testID="dapp-row" disabled={!navigation} onPress={visit} style={styles.row}>
      <NftPicture uri={item.img} size={44} />
      <View style={baseStyles.flexGrow}>
        <ThemedText bold noMargin numberOfLines={1}>
          {item.name}
        </ThemedText>
        <ThemedText small muted numberOfLines={1}>
          {describe(item)}
        </ThemedText>
      </View>
    </PressableRow>
  );
}

const styles = StyleSheet.create({
  row: {
    width: 240,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.s,
    borderRadius: radius.m,
  },
});
