/*
 * Shows a full-size alert that names the host of `fullUrl` and offers the ways on from there. It
 * decides nothing itself: each press runs a callback of the parent, with a page address where one
 * is to be opened. The same converted host appears in the text and at the end of the lookup link,
 * so both speak of the same site. The main button sits outside the scroll view and stays in reach
 * however long the text is.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { settings } from 'app/buildSettings';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { Icon } from 'app/components/UI/pictures/Icon';
import { getHost } from 'app/engine/browserInput';
import { strings } from 'app/i18n/strings';
import { LinkUrls } from 'app/navigation/links';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { asciiHost } from '../address/isHostAllowed';

interface Props {
  fullUrl: string;
  goBackToSafety(): void;
  /**
   * Reached only through an inline link in the fourth paragraph, while the way back has the
   * button.
   */
  continueToPhishingSite(): void;
  /** Opens a page that tells more about the list. */
  openUrl(url: string): void;
}

/**
 * Returns nested `Text`, so that the link wraps along with the sentence around it. It uses
 * `styles` from further down, which works because it is called during rendering, after the whole
 * module has run.
 */
const link = (key: string, onPress: () => void) => (
  <Text role="link" onPress={onPress} style={styles.link}>
    {strings(key)}
  </Text>
);

/** Stands in the place of a site that is on the phishing list. */
export function PhishingWarning({ fullUrl, goBackToSafety, continueToPhishingSite, openUrl }: Props) {
  const { colors } = useTheme();
  // In punycode, so that a look-alike name does not read as the site that it imitates.
  const host = asciiHost(getHost(fullUrl));
  // Each entry is rendered inside one `Text`, so the fragments hold only strings and text
  // elements. Their number and order are fixed, which is why the index can serve as key below.
  const paragraphs: ReactNode[] = [
    <>
      <Text style={typography.smallBold}>{host}</Text>
      {strings('phishing.intro')}
    </>,
    <>
      {strings('phishing.reasons')}
      {link('phishing.ethereum_phishing_detector', () => openUrl(settings.phishingListPageUrl))}
      {`${strings('unit.point').trim()} ${strings('phishing.list_content')}`}
    </>,
    <>
      {strings('phishing.to_read_more')}
      {link('phishing.review_on_etherscam', () => openUrl(LinkUrls.VX_ETHERSCAN_URL + host))}
    </>,
    <>
      {strings('phishing.warning')}
      {link('phishing.continue_on_your_own', continueToPhishingSite)}
    </>,
    <>
      {strings('phishing.file_an_issue_intro')}
      {link('phishing.file_an_issue', () => openUrl(settings.phishingIssueUrl))}
    </>,
  ];

  return (
    <View
      testID="phishing-warning"
      role="alert"
      style={[styles.ground, { backgroundColor: colors.error.default }]}
    >
      <View style={[styles.card, { backgroundColor: colors.background.default }]}>
        <ScrollView contentContainerStyle={styles.texts}>
          <View style={styles.head}>
            <Icon name="warning" size={36} color={colors.error.default} />
            <Text role="heading" style={[typography.heading, styles.title, { color: colors.error.default }]}>
              {strings('phishing.ethereum_phishing_detection')}
            </Text>
          </View>
          {paragraphs.map((paragraph, index) => (
            <Text key={index} style={[typography.small, { color: colors.text.default }]}>
              {paragraph}
            </Text>
          ))}
        </ScrollView>
        <ThemedButton type="confirm" onPress={goBackToSafety}>
          {strings('phishing.back_to_safety')}
        </ThemedButton>
      </View>
    </View>
  );
}

/**
 * `flexShrink` keeps the card within the height of the ground, so a long text scrolls inside it
 * and does not push the button off the screen.
 */
const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, justifyContent: 'center', alignItems: 'center', padding: space.l },
  card: {
    flexShrink: 1,
    width: '100%',
    maxWidth: 520,
    gap: space.l,
    padding: space.l,
    borderRadius: radius.card,
  },
  texts: { gap: space.m },
  head: { alignItems: 'center', gap: space.xs },
  title: { textAlign: 'center' },
  link: { textDecorationLine: 'underline' },
});
