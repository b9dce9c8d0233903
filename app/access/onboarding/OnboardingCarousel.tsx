import { Fragment, useEffect, type ComponentType } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { useHeader } from 'app/components/hooks/useHeader';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { getTransparentOnboardingNavbarOptions } from 'app/components/UI/headers/navbarOptions';
import { Carousel } from 'app/components/UI/layout/Carousel';
import { FadeOutCover } from 'app/components/UI/layout/FadeOutCover';
import { loadCatalogue, strings } from 'app/i18n/strings';
import { OnboardingAssetsPicture } from 'app/images/OnboardingAssetsPicture';
import { OnboardingWebPicture } from 'app/images/OnboardingWebPicture';
import { OnboardingWelcomePicture } from 'app/images/OnboardingWelcomePicture';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { recordOnboardingEvent } from './onboardingEvents';
import { WelcomeBackground } from './WelcomeBackground';

interface Page {
  name: string;
  /** Height of the picture for a width of 1. */
  ratio: number;
  Picture: ComponentType<{ width: number; height: number }>;
}

const pages: Page[] = [
  { name: 'one', ratio: 285 / 203, Picture: OnboardingWelcomePicture },
  { name: 'two', ratio: 222 / 239, Picture: OnboardingAssetsPicture },
  { name: 'three', ratio: 222 / 239, Picture: OnboardingWebPicture },
];

const SIDE_ALLOWANCE = 220;
const WIDEST_PICTURE = 240;

/** Analytics events use the English title, whatever the user's language. */
async function englishTitle(page: number) {
  await loadCatalogue('en');
  return { message_title: strings(`onboarding_carousel.title${page}`, { locale: 'en' }) };
}

/** Three pages that say what the wallet is for. */
export function OnboardingCarousel({ navigation }: ScreenProps) {
  const { colors } = useTheme();
  const bottomRoom = useBottomRoom();
  const { width } = useWindowDimensions();
  useHeader(navigation, getTransparentOnboardingNavbarOptions);
  useEffect(() => void recordOnboardingEvent('ONBOARDING_WELCOME_MESSAGE_VIEWED'), []);

  const onPage = (page: number) => {
    void recordOnboardingEvent('ONBOARDING_WELCOME_SCREEN_ENGAGEMENT', () => englishTitle(page));
  };
  const start = () => {
    navigation.navigate('Onboarding');
    void recordOnboardingEvent('ONBOARDING_STARTED');
  };

  const pictureWidth = Math.min(width - SIDE_ALLOWANCE, WIDEST_PICTURE);
  return (
    <WelcomeBackground screen="carousel">
      <View testID="onboarding-carousel-screen" style={[styles.screen, { marginBottom: bottomRoom }]}>
        <Carousel onPage={onPage}>
          {pages.map(({ name, ratio, Picture }, index) => (
            <Fragment key={name}>
              <Text
                testID={`carousel-screen-${name}`}
                accessibilityRole="header"
                style={[typography.title, styles.title, { color: colors.text.default }]}
              >
                {strings(`onboarding_carousel.title${index + 1}`)}
              </Text>
              <Text style={[typography.small, styles.subtitle, { color: colors.text.alternative }]}>
                {strings(`onboarding_carousel.subtitle${index + 1}`)}
              </Text>
              <View testID={`carousel-${name}-image`} style={styles.picture}>
                <Picture width={pictureWidth} height={pictureWidth * ratio} />
              </View>
            </Fragment>
          ))}
        </Carousel>
        <ThemedButton
          type="normal"
          testID="onboarding-get-started-button"
          containerStyle={styles.start}
          onPress={start}
        >
          {strings('onboarding_carousel.get_started')}
        </ThemedButton>
      </View>
      <FadeOutCover />
    </WelcomeBackground>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingBottom: space.xl },
  title: { fontSize: 24, lineHeight: 32, textAlign: 'center' },
  subtitle: { textAlign: 'center', marginTop: space.m, maxWidth: 420 },
  picture: { marginTop: 30 },
  start: { marginHorizontal: space.xl, width: '88%', maxWidth: 400, alignSelf: 'center' },
});
