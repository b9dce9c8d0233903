/*
 * Keeps the selected tab in its own state and passes each change on to the parent.
 */
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { PlainTabs } from 'app/components/UI/layout/PlainTabs';
import { strings } from 'app/i18n/strings';

interface NftTabHeaderProps {
  callback: (index: number) => void;
  styles?: StyleProp<ViewStyle>;
}

/** Turns between a collection's pieces and what is known of it. */
export function NftTabHeader({ callback, styles }: NftTabHeaderProps) {
  // The parent is told of turns but not of the starting tab, so its own state has to begin at 0
  // too.
  const [selected, setSelected] = useState(0);
  const turn = (index: number) => {
    setSelected(index);
    callback(index);
  };
  return (
    <PlainTabs
      labels={[strings('nft.TAB_NFT'), strings('nft.TAB_INFO')]}
      index={selected}
      onIndexChange={turn}
      style={styles}
    />
  );
}
