/*
 * Draws the callout of the step held in the store, with a skip button near the bottom edge. The
 * step picks a component from tourSteps, and tourMoves turns presses into changes of the store,
 * the drawer and the route. A changed step in the store then draws the next callout here, so the
 * component keeps no state of its own.
 */
import { useContext, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { useIsSmallDevice } from 'app/components/hooks/useIsSmallDevice';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { AppModal } from 'app/components/UI/sheets/AppModal';
import { strings } from 'app/i18n/strings';
import { DrawerContext } from 'app/navigation/DrawerContext';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { shadow, space } from 'app/theme/scale';
import { baseStyles, useTheme } from 'app/theme/theme';
import type { SummaryCardParts } from 'app/wallet/home/AccountSummaryCard';
import { tourMoves } from './tourMoves';
import { tourSteps } from './tourSteps';

interface GuidedTourProps {
  navigation: ScreenNavigation;
  /** What the step points at: the account's card, or an entry of the drawer. */
  coachmarkRef?: SummaryCardParts | RefObject<View | null>;
}

/** The present step of the wallet's tour, above everything else. Its host mounts it for the steps that it can show. */
export function GuidedTour({ navigation, coachmarkRef }: GuidedTourProps) {
  const { colors } = useTheme();
  const step = useSelector(({ wizard }: RootState) => wizard.step);
  const { drawerRef } = useContext(DrawerContext);
  // The larger distance wins: with a bottom room of 70 the button rises above the usual 66, and by
  // space.s more.
  const bottom = Math.max(useIsSmallDevice() ? 35 : 66, useBottomRoom() + space.s);
  // The drawer is looked up when it has to open, not while drawing, since the reference may be
  // filled later.
  const moves = tourMoves(step, navigation, () => drawerRef?.current?.showDrawer());
  // A ref has the key 'current' even while it holds null, which tells it from the parts of a card.
  // Without coachmarkRef both targets stay undefined.
  const target =
    coachmarkRef && 'current' in coachmarkRef ? { drawerEntry: coachmarkRef } : { card: coachmarkRef };
  // Steps count from 1 and the list from 0. Step 0, no tour, finds nothing, so no callout is
  // drawn.
  const Step = tourSteps[step - 1];

  return (
    <AppModal onRequestClose={moves.onBackButton}>
      <View testID="guided-tour" style={baseStyles.flexGrow}>
        {Step ? (
          <Step {...target} navigation={navigation} onNext={moves.onNext} onBack={moves.onBack} />
        ) : null}
        {step === 1 ? null : (
          <ThemedButton
            type="transparent-blue"
            onPress={moves.close}
            style={styles.skipText}
            containerStyle={[styles.skip, { bottom, backgroundColor: colors.background.default }]}
          >
            {strings('onboarding_wizard.skip_tutorial')}
          </ThemedButton>
        )}
      </View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  skip: {
    ...shadow.toast,
    position: 'absolute',
    alignSelf: 'center',
    minWidth: 120,
    height: 30,
    paddingVertical: 0,
  },
  skipText: { fontSize: 12 },
});
