/*
 * Shows a bottom sheet with two steps, and keeps in local state which step is on show and whether
 * the sheet is visible. The first step offers two sentiments: the good one closes the sheet and
 * asks for a store review, the bad one swaps the content for help links within the same sheet.
 * Closing only flips the visibility; the route itself is left when the sheet reports that it is
 * hidden. A help link skips that path and goes back at once, before its page opens.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { TextLink } from 'app/components/UI/text/TextLink';
import { AppDefaults } from 'app/engine/AppDefaults';
import { ReviewPrompter } from 'app/engine/ReviewPrompter';
import { strings } from 'app/i18n/strings';
import { HeronPicture } from 'app/images/HeronPicture';
import { openWebPage } from 'app/navigation/navigation';
import type { Navigation } from 'app/navigation/routeTypes';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { animateNextLayout } from 'platform/animation';

const { HIGH_GAS_FEES, MISSING_TOKENS, SWAP_ISSUES, SUPPORT } = AppDefaults.REVIEW_PROMPT;
/** A question without a page of its own leads to the support page. */
const helpPages = { high_fees: HIGH_GAS_FEES, missing_tokens: MISSING_TOKENS, swap_issues: SWAP_ISSUES };

/**
 * Keys are relative to `review_prompt`, so the keys of the help pages above serve as button labels
 * too: `high_fees` reads `review_prompt.high_fees`.
 */
const text = (key: string) => strings(`review_prompt.${key}`);

/** Asks how the user likes the app: the happy go to the store, the unhappy get help. */
export function ReviewModal({ navigation }: { navigation: Navigation & { goBack(): void } }) {
  const { colors } = useTheme();
  const [isVisible, setIsVisible] = useState(true);
  const [showsHelp, setShowsHelp] = useState(false);
  // Does not navigate. The sheet calls `navigation.goBack` through `onHidden`, so the route stays
  // mounted until then.
  const close = () => setIsVisible(false);
  const love = () => {
    close();
    void ReviewPrompter.openFallbackStoreReview();
  };
  // Going back comes first, so that it removes this modal's route and not a screen that opening
  // the page may add.
  const openHelp = (url: string) => {
    navigation.goBack();
    openWebPage(url);
  };
  // The animation has to be requested before the state changes, since it applies to the next
  // layout. There is no way back to the first step: nothing sets this state to false again.
  const showHelp = () => {
    animateNextLayout();
    setShowsHelp(true);
  };

  // A plain function that returns elements, not a component, so it may be called inside the markup
  // and needs no props or hooks. The sentiment picks the strings: 'good' reads `sentiment_good`
  // for the label and `sentiment_good_face` for the large text. The label spares screen readers
  // the face.
  const choice = (sentiment: 'good' | 'bad', color: string, onPress: () => void) => (
    <Pressable
      role="button"
      aria-label={text(`sentiment_${sentiment}`)}
      onPress={onPress}
      style={({ pressed }) => [
        styles.choice,
        { backgroundColor: colors.background.alternative, opacity: pressed ? 0.6 : 1 },
      ]}
    >
      <Text style={[styles.face, { color }]}>{text(`sentiment_${sentiment}_face`)}</Text>
      <Text style={[typography.bodyBold, styles.centred, { color }]}>{text(`sentiment_${sentiment}`)}</Text>
    </Pressable>
  );

  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={close}
      onHidden={navigation.goBack}
      testID="review-modal"
      style={styles.sheet}
    >
      {showsHelp ? null : <HeronPicture size={44} />}
      <Text role="heading" style={[typography.heading, styles.title, { color: colors.text.default }]}>
        {text(showsHelp ? 'help_title' : 'mobile_sentiment')}
      </Text>
      {showsHelp ? (
        <View style={styles.help}>
          <Text style={[typography.body, styles.centred, { color: colors.text.alternative }]}>
            {text('help_description_1')}
            <TextLink inline onPress={() => openHelp(SUPPORT)}>
              {text('help_description_2')}
            </TextLink>
            {text('help_description_3')}
          </Text>
          {Object.entries(helpPages).map(([key, url]) => (
            <ThemedButton key={key} type="normal" onPress={() => openHelp(url || SUPPORT)}>
              {text(key)}
            </ThemedButton>
          ))}
        </View>
      ) : (
        <View style={styles.choices}>
          {choice('good', colors.text.default, love)}
          {choice('bad', colors.error.alternative, showHelp)}
        </View>
      )}
      <IconButton
        name="close"
        size={20}
        label={strings('navigation.close')}
        onPress={close}
        style={styles.cross}
      />
    </BottomSheet>
  );
}

/**
 * The cross is positioned absolutely and takes no room in the column, so the title's wide side
 * padding keeps long text from running under it. `flex: 1` on a choice gives both the same width,
 * whatever the length of their labels.
 */
const styles = StyleSheet.create({
  sheet: { alignItems: 'center', gap: space.l, paddingHorizontal: space.l, paddingTop: space.s },
  cross: { position: 'absolute', top: 0, right: space.m },
  title: { textAlign: 'center', paddingHorizontal: space.xxl },
  centred: { textAlign: 'center' },
  choices: { flexDirection: 'row', alignSelf: 'stretch', gap: space.m },
  choice: { flex: 1, alignItems: 'center', gap: space.s, padding: space.l, borderRadius: radius.l },
  face: { fontSize: 40, lineHeight: 52 },
  help: { alignSelf: 'stretch', gap: space.m },
});
