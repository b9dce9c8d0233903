/*
 * Draws a dapp as a narrow tile and opens it on press through openDapp. Unlike DappEntryRow it
 * ignores whether the dapp opened and records no visit itself. Without navigation the tile is
 * shown but cannot be pressed.
 */
import { StyleSheet } from 'react-native';
import { PressableRow } from 'app/components/UI/buttons/PressableRow';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import type { Navigation } from 'app/navigation/routeTypes';
import { radius, space } from 'app/theme/scale';
import { NftPicture } from '../NftPicture';
import type { DappEntry } from './DappEntry';
import { openDapp } from './openDapp';

/** A dapp as an icon above its name. */
export function DappIconTile({ item, navigation }: { item: DappEntry; navigation?: Navigation }) {
  return (
    <PressableRow
      testID="dapp-tile"
      disabled={!navigation}
      onPress={() => openDapp(item, navigation)}
      style={styles.tile}
    >
      <NftPicture uri={item.img} size={48} />
      <ThemedText small numberOfLines={1} style={styles.name}>
        {item.name}
      </ThemedText>
    </PressableRow>
  );
}

/**
 * Centered children take their own width, so the limit on the name is what makes a long one end in
 * an ellipsis inside the tile.
 */
const styles = StyleSheet.create({
  tile: { width: 76, alignItems: 'center', gap: space.xs, padding: space.xs, borderRadius: radius.m },
  name: { maxWidth: '100%' },
});
