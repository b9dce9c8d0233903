/*
 * Lays out a card with the fee, its waiting time and maximum, and the total with its own maximum.
 * The figures arrive as finished texts, and the card only decides which currency leads, what is
 * left out and what still needs a placeholder. The chain comes from the store and the preferred
 * currency from the props; together they set the order of the figures. The one piece of local
 * state opens the sheet that explains the fee.
 */
import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { SummaryGrid } from 'app/components/UI/layout/SummaryGrid';
import { InfoSheet } from 'app/components/UI/sheets/InfoSheet';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { isMainnetByChainId } from 'app/engine/networks';
import { strings } from 'app/i18n/strings';
import { LinkUrls } from 'app/navigation/links';
import { openWebPage } from 'app/navigation/navigation';
import { chainIdSelector } from 'app/store/slices/engine';
import { space, typography } from 'app/theme/scale';
import { fontStyles, useTheme } from 'app/theme/theme';
import { FadeOnChange, type Fading } from '../controls/FadeOnChange';
import { InfoButton } from '../controls/InfoButton';
import { isNativeFirst } from '../controls/isNativeFirst';
import { TimeEstimate, type TimeEstimateProps } from '../controls/TimeEstimate';
import { Placeholder } from './Placeholder';

/**
 * The figures bear the names that feeTexts returns. It gives no conversion where there is no rate
 * and no maximum for a legacy fee, so these are optional.
 */
export interface TransactionReviewProps extends Fading, TimeEstimateProps {
  gasFeeNative?: string;
  gasFeeConversion?: string;
  gasFeeMaxNative?: string;
  gasFeeMaxConversion?: string;
  totalNative?: string;
  totalConversion?: string;
  totalMaxNative?: string;
  totalMaxConversion?: string;
  primaryCurrency?: string;
  /**
   * Runs on a tap on the native figure, which is disabled while isAnimating is set.
   */
  onEdit?: () => void;
  /** The host of the page that suggested the fee. */
  origin?: string;
  /** That page suggested a plain gas price on a chain with a fee market. */
  originWarning?: boolean;
  /**
   * Leaves out the separator, the total and its maximum; the fee rows stay.
   */
  hideTotal?: boolean;
  noMargin?: boolean;
  /** One price: no waiting time and no maximum. */
  legacy?: boolean;
  /**
   * Until this is true, placeholders stand for the figures and the waiting time, even if their
   * texts are already there.
   */
  gasEstimationReady?: boolean;
}

/**
 * Looks up a text of this card, so that "total" reads "transaction_review_eip1559.total".
 */
const text = (key: string, values?: Record<string, string>) =>
  strings(`transaction_review_eip1559.${key}`, values);

/** What a transaction costs, and what it comes to with its amount. A tap on the fee changes it. */
export function TransactionReviewEIP1559(props: TransactionReviewProps) {
  const { gasFeeNative, gasFeeConversion, totalNative, totalConversion, origin, originWarning, legacy } =
    props;
  const { colors } = useTheme();
  const chainId = useSelector(chainIdSelector);
  const [isExplaining, setExplaining] = useState(false);
  const isMainnet = isMainnetByChainId(chainId);
  const nativeFirst = isNativeFirst(props.primaryCurrency, chainId);

  const main = [typography.smallBold, styles.figure, { color: colors.text.default }];
  const second = [typography.small, styles.figure, { color: colors.text.alternative }];
  // Joins both fees into one key, such as "0.1 ETH0.2 ETH", so that a change in either one changes
  // it. It is compared, not shown, so a missing maximum does no harm.
  const watch = gasFeeNative && gasFeeNative + props.gasFeeMaxNative;
  // Wraps a figure, or gives a bar of the stated width while the estimate is not ready. By default
  // only animateOnChange is passed on; the fee row passes the whole props instead. The key and the
  // style come after the spread, so the props cannot replace them.
  const value = (
    width: number,
    content: ReactNode,
    fading: Fading = { animateOnChange: props.animateOnChange },
  ) =>
    props.gasEstimationReady ? (
      <FadeOnChange {...fading} watch={watch} style={styles.value}>
        {content}
      </FadeOnChange>
    ) : (
      <Placeholder width={width} />
    );
  // Shows a single currency, unlike the fee and the total. When fiat leads but has no figure, the
  // native one takes its place.
  const maximum = (key: string, native?: string, fiat?: string) =>
    value(
      120,
      <Text style={[typography.caption, styles.figure, { color: colors.text.alternative }]}>
        <Text style={fontStyles.bold}>{`${text(key)}: `}</Text>
        {nativeFirst ? native : (fiat ?? native)}
      </Text>,
    );

  const label = origin ? text('suggested_gas_fee', { origin }) : text('estimated_gas_fee');
  // Undefined leaves the label in the default text colour.
  const tint = originWarning ? colors.secondary.default : undefined;
  // Stays pressable whichever currency leads; only its size and weight change with the order.
  const nativeFee = (
    <Pressable
      accessibilityRole="button"
      accessibilityHint={strings('transaction.edit_network_fee')}
      testID="edit-fee-button"
      hitSlop={12}
      disabled={props.isAnimating}
      onPress={props.onEdit}
    >
      <Text style={[nativeFirst ? main : second, styles.link, { color: colors.primary.default }]}>
        {gasFeeNative}
      </Text>
    </Pressable>
  );
  // The double negation turns an empty text into false, because React Native does not accept a
  // bare string outside a Text.
  const fiatFee = isMainnet && !!gasFeeConversion && (
    <Text style={[nativeFirst ? second : main, styles.fiat]}>{gasFeeConversion}</Text>
  );
  // The first entry is the prominent one. With "0.5 ETH" and "$1000", fiat first gives "$1000" and
  // then "0.5 ETH"; without a conversion the native total leads in any case.
  const [total, otherTotal] =
    nativeFirst || !totalConversion ? [totalNative, totalConversion] : [totalConversion, totalNative];

  // In the fee and total rows the leading figure is rendered last, which puts it at the right
  // edge. A warning about the page's suggestion replaces both the title and the body of the sheet.
  return (
    <SummaryGrid
      testID="fee-summary"
      style={[
        styles.card,
        { backgroundColor: colors.background.alternative },
        !props.noMargin && styles.margins,
      ]}
    >
      <View style={styles.row}>
        <View style={styles.label}>
          <Text style={[typography.smallBold, styles.shrink, { color: tint ?? colors.text.default }]}>
            {label}
          </Text>
          <InfoButton about={label} color={tint} onPress={() => setExplaining(true)} />
        </View>
        {value(
          80,
          <>
            {nativeFirst ? fiatFee : nativeFee}
            {nativeFirst ? nativeFee : fiatFee}
          </>,
          props,
        )}
      </View>
      {legacy ? null : (
        <View style={styles.row}>
          {value(120, <TimeEstimate {...props} style={typography.caption} />)}
          {maximum('max_fee', props.gasFeeMaxNative, props.gasFeeMaxConversion)}
        </View>
      )}
      {props.hideTotal ? null : (
        <>
          <SummaryGrid.Separator style={styles.separator} />
          <View style={styles.row}>
            <Text style={[typography.smallBold, styles.whole, { color: colors.text.default }]}>
              {text('total')}
            </Text>
            {value(
              80,
              <>
                {isMainnet && otherTotal ? (
                  <Text style={[second, nativeFirst && styles.fiat]}>{otherTotal}</Text>
                ) : null}
                <Text testID="fee-total" style={[main, !nativeFirst && styles.fiat]}>
                  {total}
                </Text>
              </>,
            )}
          </View>
          {legacy ? null : (
            <View style={[styles.row, styles.end]}>
              {maximum('max_amount', props.totalMaxNative, props.totalMaxConversion)}
            </View>
          )}
        </>
      )}
      <InfoSheet
        isVisible={isExplaining}
        toggleModal={() => setExplaining(false)}
        title={originWarning ? undefined : text('estimated_gas_fee_tooltip')}
        body={
          originWarning ? (
            <ThemedText infoModal>{text('legacy_gas_suggestion_tooltip')}</ThemedText>
          ) : (
            <AboutGasFees isMainnet={isMainnet} />
          )
        }
      />
    </SummaryGrid>
  );
}

/**
 * The general explanation in the sheet. The second piece of text is added on the main network
 * only, and the link does nothing when no address is set for it.
 */
function AboutGasFees({ isMainnet }: { isMainnet: boolean }) {
  const piece = (number: number) => text(`estimated_gas_fee_tooltip_text_${number}`);
  return (
    <>
      <ThemedText infoModal>
        {`${piece(1)}${isMainnet ? piece(2) : ''}${piece(3)} `}
        <Text style={fontStyles.bold}>{piece(4)}</Text>
      </ThemedText>
      <ThemedText infoModal>{piece(5)}</ThemedText>
      <ThemedText link infoModal onPress={() => LinkUrls.GAS_FEES_URL && openWebPage(LinkUrls.GAS_FEES_URL)}>
        {text('learn_more')}
      </ThemedText>
    </>
  );
}

/**
 * A label can hold a long host name, so it is limited to 60% of the row and may shrink, while the
 * figures wrap within what is left. Upper case for fiat changes only the display: "12 usd" shows
 * as "12 USD".
 */
const styles = StyleSheet.create({
  card: { gap: space.xxs },
  margins: { marginHorizontal: space.l },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.s },
  end: { justifyContent: 'flex-end' },
  label: { flexDirection: 'row', alignItems: 'center', maxWidth: '60%' },
  shrink: { flexShrink: 1, minWidth: 0 },
  whole: { flexShrink: 0 },
  value: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    columnGap: space.s,
  },
  figure: { flexShrink: 1, textAlign: 'right' },
  fiat: { textTransform: 'uppercase' },
  link: { textDecorationLine: 'underline' },
  separator: { marginTop: space.s, marginBottom: space.s },
});
