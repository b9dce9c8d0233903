/*
 * Divides a collectible's details between the two parts of a folding panel: creator, name, id and
 * buttons stay in view, while the description and facts unfold. Props that are not used here
 * travel on to the buttons as they came. The facts are worked out at each render from the
 * collectible and the store's chain and IPFS gateway, and those with a link become rows that can
 * be pressed.
 */
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { useIsSmallDevice } from 'app/components/hooks/useIsSmallDevice';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { currentIpfsGateway } from 'app/components/UI/TokenLogos/currentIpfsGateway';
import { renderShortText } from 'app/engine/general';
import { strings } from 'app/i18n/strings';
import { chainIdSelector } from 'app/store/slices/engine';
import { space, typography } from 'app/theme/scale';
import { baseStyles, useTheme } from 'app/theme/theme';
import { KeyValueRow } from '../KeyValueRow';
import { NftPicture } from '../NftPicture';
import { CollectibleButtons, type CollectibleButtonsProps } from './CollectibleButtons';
import { collectibleFacts } from './collectibleFacts';
import { FoldingPanel } from './FoldingPanel';

/**
 * Whatever is added to the button props reaches the buttons through the rest spread, unless the
 * sheet takes it out by name.
 */
interface Props extends CollectibleButtonsProps {
  contractName?: string;
  openLink: (url: string) => void;
  onFoldedHeight: (height: number) => void;
}

/** A collectible's name and buttons, and below them its description and facts. */
export function CollectibleDetailsSheet({ contractName, openLink, onFoldedHeight, ...buttons }: Props) {
  const { colors } = useTheme();
  const nameType = useIsSmallDevice() ? typography.bodyBold : typography.title;
  // Used twice, because either part can be the lowest one: the top while the panel is folded, the
  // facts once it is unfolded.
  const paddingBottom = useBottomRoom();
  const { collectible } = buttons;
  const { creator, name, tokenId, description } = collectible;
  // The two selectors are hooks although they stand among the arguments, so this line must run at
  // every render, ahead of any early return.
  const facts = collectibleFacts(collectible, useSelector(chainIdSelector), useSelector(currentIpfsGateway));

  // The contract's name belongs to the creator's block: without a creator it is not shown, and
  // without a username it stands there alone.
  const top = (
    <View style={{ paddingBottom }}>
      {creator ? (
        <View style={styles.creator}>
          <NftPicture uri={creator.profile_img_url} size={38} />
          <View style={baseStyles.flexGrow}>
            {creator.user?.username ? (
              <ThemedText bold noMargin numberOfLines={1}>
                {creator.user.username}
              </ThemedText>
            ) : null}
            <ThemedText small grey noMargin numberOfLines={1}>
              {contractName}
            </ThemedText>
          </View>
        </View>
      ) : null}
      <Text accessibilityRole="header" numberOfLines={2} style={[nameType, { color: colors.text.default }]}>
        {name}
      </Text>
      <ThemedText grey>{`${strings('unit.token_id')}${renderShortText(tokenId, 8)}`}</ThemedText>
      <CollectibleButtons {...buttons} />
    </View>
  );

  // The label serves as the key, so no two facts may share one. A fact without a link gets no
  // press handler at all.
  return (
    <FoldingPanel top={top} onFoldedHeight={onFoldedHeight}>
      <View style={{ paddingBottom }}>
        {description ? <Description text={description} /> : null}
        {facts.map(({ label, value, link }) => (
          <KeyValueRow
            key={label}
            Tkey={label}
            TValue={value}
            onPress={link ? () => openLink(link) : undefined}
          />
        ))}
      </View>
    </FoldingPanel>
  );
}

function Description({ text }: { text: string }) {
  // A fifth of the window: 160 in one that is 800 high.
  const maxHeight = useWindowDimensions().height / 5;
  // Counts characters and line breaks instead of measuring. A text of 200 characters scrolls on a
  // small device but not on a larger one; seven short lines scroll on both. Text that is not long
  // gets no scroll view, so a drag over it is left to the panel.
  const isLong = text.length > (useIsSmallDevice() ? 150 : 300) || text.split('\n').length > 6;
  const words = <ThemedText style={styles.words}>{text}</ThemedText>;
  return (
    <View style={styles.description}>
      <ThemedText bold>{strings('collectible.collectible_description')}</ThemedText>
      {isLong ? (
        <ScrollView bounces={false} style={{ maxHeight }}>
          {/* Takes the touch before the panel does, so that a drag scrolls the text. */}
          <View onStartShouldSetResponder={() => true} onResponderTerminationRequest={() => false}>
            {words}
          </View>
        </ScrollView>
      ) : (
        words
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  creator: { flexDirection: 'row', alignItems: 'center', gap: space.m, marginBottom: space.s },
  description: { marginBottom: space.s },
  words: { lineHeight: 22 },
});
