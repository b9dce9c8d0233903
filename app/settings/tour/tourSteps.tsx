/*
 * Holds the six callouts, which GuidedTour picks by step and gives the same props. Each fills a
 * Bubble with its texts and decides where it lies, by fixed distances or by measuring a part of
 * the account's card or an entry of the drawer. Steps 3 and 5 draw nothing until their targets are
 * measured, and step 6 until its wait is over. The store's step counts from 1, so the order of
 * tourSteps is the order of the tour.
 */
import { useEffect, useState, type ReactNode, type RefObject } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { useIsSmallDevice } from 'app/components/hooks/useIsSmallDevice';
import { Bold, Sentence } from 'app/components/UI/text/Sentence';
import { strings } from 'app/i18n/strings';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { selectedAddressSelector } from 'app/store/slices/engine';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { AccountSummaryCard, type SummaryCardParts } from 'app/wallet/home/AccountSummaryCard';
import { TourCallout, type TourCalloutProps } from './TourCallout';
import { useMeasured } from './useMeasured';

/**
 * Steps 2 to 4 read card and step 5 reads drawerEntry; both may be missing.
 */
interface TourStepProps extends Pick<TourCalloutProps, 'onNext' | 'onBack'> {
  navigation: ScreenNavigation;
  card?: SummaryCardParts;
  drawerEntry?: RefObject<View | null>;
}

/** The time that the drawer takes to come to rest, and that the browser's home page takes to draw its search. */
const DRAWER_DELAY = 300;
const BROWSER_DELAY = 1200;

/**
 * Step 2 and 'title' give the key 'onboarding_wizard.step2.title'.
 */
const text = (step: number, name: string) => strings(`onboarding_wizard.step${step}.${name}`);

/**
 * JSX drops the line break between the two parts, so no space is added there.
 */
const startingBold = (start: string, rest: string) => (
  <Sentence reset>
    <Bold>{start}</Bold>
    {rest}
  </Sentence>
);

type BubbleProps = Omit<TourCalloutProps, 'title' | 'content'> & { step: number; lines: ReactNode[] };

/**
 * The first line alone carries a testID, such as 'step2-title'. Step 1 has no dot, so the dots run
 * one behind: step 2 lights dot 1 and step 6 dot 5.
 */
function Bubble({ step, lines, ...callout }: BubbleProps) {
  const color = useTheme().colors.primary.inverse;
  const content = lines.map((line, index) => (
    <Text key={index} testID={index ? undefined : `step${step}-title`} style={[styles.line, { color }]}>
      {line}
    </Text>
  ));
  return <TourCallout {...callout} title={text(step, 'title')} content={content} currentStep={step - 1} />;
}

/** A bubble in the middle, which points upwards. */
function CentredBubble({ top, ...bubble }: BubbleProps & { top: number }) {
  // The side margins set the bubble's width: on a screen 375 wide, 45 on either side leave 285.
  const marginHorizontal = useIsSmallDevice() ? 25 : 45;
  return <Bubble {...bubble} topIndicatorPosition="topCenter" style={{ marginTop: top, marginHorizontal }} />;
}

/**
 * Points at nothing, so it is fixed to the bottom: a bottom room of 34 puts it 70 above the edge.
 */
function TourStep1(moves: TourStepProps) {
  const bottom = 36 + useBottomRoom();
  return (
    <View testID="onboarding-wizard-step1-view" style={[styles.welcome, { bottom }]}>
      <Bubble {...moves} action step={1} lines={[text(1, 'content1'), text(1, 'content2')]} />
    </View>
  );
}

function TourStep2({ card, ...moves }: TourStepProps) {
  const block = useMeasured(card?.mainView);
  // Overlaps the lower edge of the block by 10: top 300 and height 48 give 338. Until the block is
  // measured, the bubble starts at 0.
  const top = block ? block.top + block.height - 10 : 0;
  return <CentredBubble {...moves} step={2} top={top} lines={[text(2, 'content1'), text(2, 'content2')]} />;
}

/** The tour takes all touches, so the name is edited on a copy of the card that lies over the real one. */
function TourStep3({ card, navigation, ...moves }: TourStepProps) {
  const address = useSelector(selectedAddressSelector);
  const whole = useMeasured(card?.scrollViewContainer);
  const label = useMeasured(card?.editableLabelRef);
  // Both places are needed, the card's for the copy and the label's for the bubble. The hooks
  // stand above this return because they must run on each drawing.
  if (!whole || !label) return null;
  const lines = [text(3, 'content1'), startingBold(text(3, 'content2'), text(3, 'content3'))];
  // The margin lays the copy exactly at the height of the real card. The bubble then moves up over
  // the copy by twice the label's height, so a label of 24 gives -48.
  return (
    <View testID="account-label" style={{ marginTop: whole.top }}>
      <AccountSummaryCard onboardingWizard account={{ address }} navigation={navigation} />
      <CentredBubble {...moves} step={3} top={-2 * label.height} lines={lines} />
    </View>
  );
}

function TourStep4({ card, ...moves }: TourStepProps) {
  const whole = useMeasured(card?.scrollViewContainer);
  const margins = useIsSmallDevice()
    ? { marginLeft: 5, marginRight: 45 }
    : { marginLeft: 10, marginRight: 85 };
  const lines = [startingBold(text(4, 'content1'), text(4, 'content2')), text(4, 'content3')];
  // Begins 50 above the card, which is the height of the unseen button. With the card at 100 the
  // button covers 50 to 100 and the bubble starts at 100. Pressing the button does the same as
  // going on, which opens the drawer.
  return (
    <View style={{ marginTop: whole?.top ? whole.top - 50 : 0 }}>
      <Pressable
        testID="hamburger-menu-button-wallet-fake"
        accessibilityRole="button"
        accessibilityLabel={text(4, 'title')}
        onPress={moves.onNext}
        style={styles.menuButton}
      />
      <Bubble {...moves} step={4} lines={lines} topIndicatorPosition="topLeftCorner" style={margins} />
    </View>
  );
}

function TourStep5({ drawerEntry, ...moves }: TourStepProps) {
  // Waits for the drawer to stop moving, since an earlier measurement would give a place on its
  // way.
  const entry = useMeasured(drawerEntry, DRAWER_DELAY);
  const isAbove = useIsSmallDevice();
  if (!entry) return null;
  // On a small device the bubble lies above the entry and points down, otherwise below it and
  // points up. For an entry at 300 with height 48, the margin is 135 or 338.
  return (
    <Bubble
      {...moves}
      step={5}
      lines={[text(5, 'content1')]}
      topIndicatorPosition={!isAbove && 'topLeft'}
      bottomIndicatorPosition={isAbove && 'bottomLeft'}
      style={[styles.inDrawer, { marginTop: entry.top + (isAbove ? -165 : entry.height - 10) }]}
    />
  );
}

function TourStep6(moves: TourStepProps) {
  const [isDue, setDue] = useState(false);
  // The timer starts once, when the step appears, and is cleared if the user leaves before it
  // fires. Nothing is measured here, so the bubble takes a fixed place at 270.
  useEffect(() => {
    const timer = setTimeout(() => setDue(true), BROWSER_DELAY);
    return () => clearTimeout(timer);
  }, []);
  return isDue ? <CentredBubble {...moves} step={6} top={270} lines={[text(6, 'content')]} /> : null;
}

/** The callouts of the tour, in their order. */
export const tourSteps = [TourStep1, TourStep2, TourStep3, TourStep4, TourStep5, TourStep6];

const styles = StyleSheet.create({
  line: { ...typography.small, textAlign: 'center' },
  welcome: { position: 'absolute', left: space.l, right: space.l },
  menuButton: { width: 50, height: 50 },
  inDrawer: { marginLeft: 24, width: 267 },
});
