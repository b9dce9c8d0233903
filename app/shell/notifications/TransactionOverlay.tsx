/*
 * Lays two pages side by side in a strip twice as wide as the screen: the details, and the
 * question whether to speed up or cancel. `shift` moves the strip between them and `opacity` fades
 * the whole overlay. Closing only sets a flag; the fade follows from it, and the parent hears of
 * it when the fade has ended. A choice in the details sets the action and slides to the question,
 * and both answers there slide back.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Modal, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { useSelector } from 'react-redux';
import { ConfirmCancelView } from 'app/access/ConfirmCancelView';
import { radius, space } from 'app/components/UI/scale';
import { useTheme } from 'app/components/UI/theme';
import { Engine } from 'app/engine/Engine';
import { renderFromWei } from 'app/engine/numbers';
import { getTicker } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import type { TransactionDetails } from '../transactions/buildTransactionRowData';
import { DetailsModalLayout } from '../transactions/DetailsModalLayout';
import { readReplacement, type ReplacementAction } from '../transactions/replacement';
import { SpeedUpCancelFeeContent } from '../transactions/SpeedUpCancelFeeContent';
import { TransactionDetailsPanel } from '../transactions/TransactionDetailsPanel';
import type { AnimatedTimingStart } from './slide';

interface TransactionOverlayProps {
  record: TransactionRecord;
  title?: string;
  details?: TransactionDetails;
  /**
   * Must call its last argument only when the movement was not cut short, or a close that is taken
   * back would still be reported.
   */
  animatedTimingStart: AnimatedTimingStart;
  /**
   * Called after the fade out, not at the tap.
   */
  onClosed: () => void;
}

/**
 * Translation keys, not texts; they are looked up while rendering.
 */
const texts = {
  speedup: {
    titleText: 'transaction.speedup_tx_title',
    gasTitleText: 'transaction.gas_speedup_fee',
    descriptionText: 'transaction.speedup_tx_message',
  },
  cancel: {
    titleText: 'transaction.cancel_tx_title',
    gasTitleText: 'transaction.gas_cancel_fee',
    descriptionText: 'transaction.cancel_tx_message',
  },
};

/** The details of a transaction over the whole screen, with the question for a speed-up or a cancel beside them. */
export function TransactionOverlay({
  record,
  title,
  details,
  animatedTimingStart,
  onClosed,
}: TransactionOverlayProps) {
  const { colors } = useTheme();
  const { width } = useWindowDimensions();
  const opacity = useRef(new Animated.Value(0)).current;
  // 0 shows the details and 1 the question. On a screen 400 wide the strip is 800 wide and moves
  // from 0 to -400.
  const shift = useRef(new Animated.Value(0)).current;
  const [isClosing, setIsClosing] = useState(false);
  // Has a value before anything is chosen, as the second page is rendered from the start, out of
  // view.
  const [action, setAction] = useState<ReplacementAction>('speedup');
  const accounts = useSelector(
    (state: RootState) => state.engine.backgroundState.AccountTrackerController.accounts,
  );
  const ticker = useSelector(
    (state: RootState) => state.engine.backgroundState.NetworkController.provider.ticker,
  );

  // Holds the newest callback, so that the fade effect need not depend on it. Otherwise a parent
  // that passes a new function on each render would start the fade again each time.
  const latest = useRef(onClosed);
  useEffect(() => {
    latest.current = onClosed;
  });
  // Fades in on mount and out once `isClosing` is set. If the flag is taken back during the fade
  // out, the new movement on the same value stops the old one, and `onClosed` is not called.
  useEffect(() => {
    animatedTimingStart(opacity, isClosing ? 0 : 1, () => isClosing && latest.current());
  }, [isClosing, opacity, animatedTimingStart]);

  const close = () => setIsClosing(true);
  const showDetails = () => animatedTimingStart(shift, 0);
  // The details close themselves before they report the choice: that close is taken back.
  const choose = (chosen: ReplacementAction) => () => {
    // When both changes fall into one update, the flag ends as it was and no fade starts.
    // Otherwise the fade out that has begun is turned round.
    setIsClosing(false);
    setAction(chosen);
    animatedTimingStart(shift, 1);
  };
  // Read again on each render, so the fee and the confirm button follow the chosen action and the
  // current balances.
  const { fee, isAffordable } = readReplacement(record, action, accounts);
  const confirm = () => {
    const { TransactionController } = Engine.context;
    // `cancel` maps to `stopTransaction`; the names of the actions are not those of the
    // controller's methods.
    const replace = action === 'speedup' ? 'speedUpTransaction' : 'stopTransaction';
    // The notices tell how it went.
    TransactionController[replace](record.id).catch(() => undefined);
    // Does not wait for the replacement: the details come back at once, whether it succeeds or
    // fails.
    showDetails();
  };
  const { titleText, gasTitleText, descriptionText } = texts[action];
  // Each page takes the full window width, so that a shift by one width shows exactly one of them.
  const page = [styles.page, { width }];

  // The system's back button on Android takes the same path as the cross, with the fade.
  return (
    <Modal transparent visible animationType="none" statusBarTranslucent onRequestClose={close}>
      <Animated.View style={[styles.screen, { backgroundColor: colors.overlay.default, opacity }]}>
        <Animated.View
          style={[
            styles.strip,
            { width: 2 * width },
            {
              transform: [
                { translateX: shift.interpolate({ inputRange: [0, 1], outputRange: [0, -width] }) },
              ],
            },
          ]}
        >
          <ScrollView style={{ width }} contentContainerStyle={page}>
            <DetailsModalLayout style={styles.panel}>
              <DetailsModalLayout.Header>
                <DetailsModalLayout.Title onPress={close}>{title}</DetailsModalLayout.Title>
                <DetailsModalLayout.CloseIcon onPress={close} />
              </DetailsModalLayout.Header>
              <TransactionDetailsPanel
                transactionObject={record}
                transactionDetails={details}
                close={close}
                showSpeedUpModal={choose('speedup')}
                showCancelModal={choose('cancel')}
              />
            </DetailsModalLayout>
          </ScrollView>
          <ScrollView style={{ width }} contentContainerStyle={page}>
            <ConfirmCancelView
              cancelText={strings('transaction.nevermind')}
              confirmText={strings('transaction.lets_try')}
              confirmButtonMode="confirm"
              confirmDisabled={!isAffordable}
              onCancelPress={showDetails}
              onConfirmPress={confirm}
              viewWrapperStyle={styles.panel}
            >
              <SpeedUpCancelFeeContent
                confirmDisabled={!isAffordable}
                feeText={`${renderFromWei(fee)} ${getTicker(ticker)}`}
                titleText={strings(titleText)}
                gasTitleText={strings(gasTitleText)}
                descriptionText={strings(descriptionText)}
              />
            </ConfirmCancelView>
          </ScrollView>
        </Animated.View>
      </Animated.View>
    </Modal>
  );
}

/**
 * `overflow` cuts off the page that is beside the screen. `flexGrow` centres a short page and
 * still lets a long one scroll.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  strip: { flex: 1, flexDirection: 'row' },
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: space.xxl },
  panel: { width: '90%', maxWidth: 520, marginHorizontal: 0, borderRadius: radius.m },
});
