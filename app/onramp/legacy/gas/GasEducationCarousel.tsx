/*
 * Shows three swipeable pages about gas fees and then sends the buyer on to the provider chosen
 * beforehand. The screen fetches an average fee for the first page, and takes its texts from one
 * group of translations, filled in with the chain's ticker. The button on the last page closes the
 * carousel and runs the callback that came in the route's parameters, so the opener decides where
 * the buyer goes next.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useHeader } from 'app/components/hooks/useHeader';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { getTransparentOnboardingNavbarOptions } from 'app/components/UI/headers/navbarOptions';
import { Carousel } from 'app/components/UI/layout/Carousel';
import { FadeOutCover } from 'app/components/UI/layout/FadeOutCover';
import { Bold, Sentence } from 'app/components/UI/text/Sentence';
import { TextLink } from 'app/components/UI/text/TextLink';
import { ThemedTitle } from 'app/components/UI/text/ThemedTitle';
import { getTicker } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import { GasPicture } from 'app/images/GasPicture';
import { LinkUrls } from 'app/navigation/links';
import { openWebPage } from 'app/navigation/navigation';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { tickerSelector } from 'app/store/slices/engine';
import { space, typography } from 'app/theme/scale';
import { OnRampScreenFrame } from '../../parts/OnRampScreenFrame';
import { useAverageGasFee } from './useAverageGasFee';

/**
 * In page order: page 1 takes the first entry. `ratio` is height over width, so a wallet 240 wide
 * is drawn 200 high.
 */
const pictures = [
  { id: 'one', name: 'wallet', ratio: 5 / 6 },
  { id: 'two', name: 'pump', ratio: 353 / 416 },
  { id: 'three', name: 'chart', ratio: 281 / 354 },
] as const;

/** Three pages on gas fees, shown once before the first purchase from a directly integrated provider. */
export function GasEducationCarousel({ navigation, route }: ScreenProps<'GasEducationCarousel'>) {
  const ticker = getTicker(useSelector(tickerSelector));
  const fee = useAverageGasFee();
  // The ticker goes into each text, whether or not the text has a place for it.
  const text = (key: string) => strings(`fiat_on_ramp.gas_education_carousel.${key}`, { ticker });
  const bold = (key: string) => <Bold>{text(key)}</Bold>;
  useHeader(navigation, getTransparentOnboardingNavbarOptions);

  // The carousel must be popped before the callback runs. The payment method selector passes
  // callbacks that navigate from its own screen, and the one for MoonPay opens its page only if
  // that screen has the focus again once the address is signed. Without a callback the buyer just
  // returns to the screen below.
  function goOn() {
    navigation.pop();
    route.params?.navigateTo?.();
  }

  // The paragraph with the fee is left out while `fee` is undefined, so page one can be read
  // before the estimate has come, or if it never does.
  return (
    <OnRampScreenFrame>
      <View testID="gas-education-carousel-screen" style={styles.fill}>
        <Carousel>
          <Page number={1} title={text('step_1.title')}>
            {fee ? (
              <Paragraph>
                {bold('step_1.average_gas_fee')}
                <Bold>{fee}</Bold>
              </Paragraph>
            ) : null}
            <Paragraph>{text('step_1.subtitle_1')}</Paragraph>
            <Paragraph>
              {text('step_1.subtitle_2')}
              {bold('step_1.subtitle_3')}
            </Paragraph>
          </Page>
          <Page number={2} title={text('step_2.title')}>
            <Paragraph>{text('step_2.subtitle_1')}</Paragraph>
            <Paragraph>{bold('step_2.subtitle_2')}</Paragraph>
            <TextLink onPress={() => openWebPage(LinkUrls.GAS_FEES_URL)}>
              {text('step_2.learn_more')}
            </TextLink>
          </Page>
          <Page number={3} title={text('step_3.title')}>
            <Paragraph>{bold('step_3.subtitle_1')}</Paragraph>
            <Paragraph>{text('step_3.subtitle_2')}</Paragraph>
            <Paragraph>
              {text('step_3.subtitle_3')}
              {bold('step_3.subtitle_4')}
              {text('step_3.subtitle_5')}
            </Paragraph>
            <ThemedButton type="confirm" testID="gas-education-fiat-on-ramp-start" onPress={goOn}>
              {text('step_3.cta')}
            </ThemedButton>
          </Page>
        </Carousel>
      </View>
      <FadeOutCover />
    </OnRampScreenFrame>
  );
}

/**
 * `number` counts from 1 and must have an entry in `pictures`; it also forms the test id of the
 * title, while the picture's test id uses the entry's word, such as "one".
 */
function Page({ number, title, children }: { number: number; title: string; children: ReactNode }) {
  const { id, name, ratio } = pictures[number - 1];
  // Leaves 200 points beside the picture and stops growing at 240: a window 390 wide gives 190,
  // and one of 440 or more gives 240.
  const width = Math.min(useWindowDimensions().width - 200, 240);
  return (
    <View style={styles.page}>
      <View testID={`carousel-${id}-image`} style={styles.picture}>
        <GasPicture name={name} width={width} height={width * ratio} />
      </View>
      <ThemedTitle hero centered testID={`carousel-screen-${number}`}>
        {title}
      </ThemedTitle>
      {children}
    </View>
  );
}

const Paragraph = ({ children }: { children: ReactNode }) => (
  <Sentence centered style={typography.small}>
    {children}
  </Sentence>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { alignSelf: 'stretch', gap: space.m },
  picture: { alignSelf: 'center' },
});
