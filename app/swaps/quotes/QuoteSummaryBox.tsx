import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Bold, Sentence } from 'app/components/UI/text/Sentence';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { FadeOnChange } from 'app/fees/controls/FadeOnChange';
import { InfoButton } from 'app/fees/controls/InfoButton';
import type { Fees } from 'app/fees/useFees';
import { usePrimaryCurrency } from 'app/fees/usePrimaryCurrency';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import { radius, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { Link } from '../parts/Link';
import { useMoney } from '../parts/money';
import { swapsStateSelector } from '../parts/swapsStateSelector';
import type { Topic } from '../sheets/ExplanationSheet';
import type { Offer } from '../trade/Trade';

interface QuoteSummaryBoxProps {
  offer: Offer;
  fees: Fees;
  explain: (topic: Topic) => void;
  /** Each of these is missing while it cannot be done. */
  onViewDetails?: () => void;
  onEditFee?: () => void;
  approval?: { symbol: string; onEditLimit: () => void };
}

const Row = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

/** What the best quote costs, and the ways to change that. */
export function QuoteSummaryBox({
  offer,
  fees,
  explain,
  onViewDetails,
  onEditFee,
  approval,
}: QuoteSummaryBoxProps) {
  const { colors } = useTheme();
  const { coins, fiat } = useMoney();
  const isCoinFirst = usePrimaryCurrency() === 'ETH';
  const { ethFee, maxEthFee } = offer.values;
  const isLegacy = useSelector(
    (state: RootState) => 'gasPrice' in (swapsStateSelector(state).usedGasEstimate ?? {}),
  );
  const feeLabel = strings('swaps.estimated_gas_fee');
  const serviceFee = strings('swaps.quotes_include_fee', { fee: offer.quote.fee ?? 0 });

  const figures = (amount: string, isEditable: boolean) => {
    const inCoins = (
      <Link
        key="coins"
        testID={isEditable ? 'edit-swap-fee' : undefined}
        bold
        onPress={isEditable ? onEditFee : undefined}
      >
        {coins(amount)}
      </Link>
    );
    const both = [
      inCoins,
      <ThemedText key="fiat" reset grey>
        {fiat(amount)}
      </ThemedText>,
    ];
    return (
      <Sentence right style={styles.figures}>
        {!isLegacy && isCoinFirst ? both.reverse() : both}
      </Sentence>
    );
  };

  return (
    <View testID="quote-summary" style={[styles.box, { borderColor: colors.primary.default }]}>
      <View style={[styles.row, styles.part, { backgroundColor: colors.primary.muted }]}>
        <ThemedText bold style={styles.label}>
          {strings('swaps.using_best_quote')}
        </ThemedText>
        {offer.quotes.length > 1 ? (
          <ThemedText right style={styles.figures}>
            <Link onPress={onViewDetails}>{`${strings('swaps.view_details')} →`}</Link>
          </ThemedText>
        ) : null}
      </View>
      <View style={styles.part}>
        <FadeOnChange {...fees.fading} watch={`${ethFee} ${maxEthFee}`}>
          <Row>
            <ThemedText style={styles.label}>{feeLabel}</ThemedText>
            <InfoButton about={feeLabel} onPress={() => explain('gas')} />
            {figures(ethFee, !isLegacy)}
          </Row>
          {isLegacy ? (
            <Row>
              <ThemedText style={styles.label}>{strings('swaps.max_gas_fee')}</ThemedText>
              {figures(maxEthFee, true)}
            </Row>
          ) : (
            <Sentence small right grey>
              <Bold>{`${strings('transaction_review_eip1559.max_fee')}:`}</Bold>
              {(!isCoinFirst && fiat(maxEthFee)) || coins(maxEthFee)}
            </Sentence>
          )}
        </FadeOnChange>
        {approval ? (
          <Sentence>
            {strings('swaps.enable.this_will')}
            <Bold>{strings('swaps.enable.enable_asset', { asset: approval.symbol })}</Bold>
            {strings('swaps.enable.for_swapping')}
            <Link onPress={approval.onEditLimit}>{strings('swaps.enable.edit_limit')}</Link>
          </Sentence>
        ) : null}
        <View style={[styles.separator, { backgroundColor: colors.border.muted }]} />
        <Row>
          <ThemedText small grey style={styles.label}>
            {serviceFee}
          </ThemedText>
          <InfoButton about={strings('swaps.tavrin_swap_fee')} onPress={() => explain('fee')} />
        </Row>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: radius.m, overflow: 'hidden' },
  part: { paddingHorizontal: space.m, paddingVertical: space.s },
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { flexShrink: 1 },
  figures: { flexGrow: 1, flexShrink: 1, marginLeft: space.xs },
  separator: { height: StyleSheet.hairlineWidth, marginVertical: space.s },
});
