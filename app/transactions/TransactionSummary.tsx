import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type TextStyle } from 'react-native';
import { SummaryGrid } from 'app/components/UI/layout/SummaryGrid';
import { Spinner } from 'app/components/UI/status/Spinner';
import { TRANSACTION_TYPES } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import type { TransactionType } from './rowTypes';

interface TransactionSummaryProps {
  amount?: string;
  fee?: string;
  /** The fee is no estimate any more. */
  isPaid?: boolean;
  totalAmount?: string;
  secondaryTotalAmount?: string;
  /** Off while the fee is still being estimated. */
  gasEstimationReady: boolean;
  onEditPress?: () => void;
  transactionType?: TransactionType;
}

const { RECEIVED, RECEIVED_TOKEN, SENT_COLLECTIBLE, RECEIVED_COLLECTIBLE } = TRANSACTION_TYPES;
const received: (string | undefined)[] = [RECEIVED, RECEIVED_TOKEN];
const collectible: (string | undefined)[] = [SENT_COLLECTIBLE, RECEIVED_COLLECTIBLE];

function Line({ bold, figure, children }: { bold?: boolean; figure?: boolean; children: ReactNode }) {
  const { colors } = useTheme();
  const style: TextStyle = bold ? typography.smallBold : typography.small;
  return <Text style={[style, { color: colors.text.default }, figure && styles.figure]}>{children}</Text>;
}

function Awaited({ ready, children }: { ready: boolean; children: ReactNode }) {
  const { colors } = useTheme();
  if (ready) return children;
  return (
    <View style={[styles.bar, { backgroundColor: colors.background.alternative }]}>
      <Spinner />
    </View>
  );
}

/** What a transaction moves, what it costs, and both together. */
export function TransactionSummary({
  amount,
  fee,
  isPaid,
  totalAmount,
  secondaryTotalAmount,
  gasEstimationReady,
  onEditPress,
  transactionType,
}: TransactionSummaryProps) {
  const { colors } = useTheme();
  if (received.includes(transactionType))
    return (
      <SummaryGrid>
        <SummaryGrid.Row last={!secondaryTotalAmount}>
          <Line bold>{strings('transaction.amount')}</Line>
          <Line bold figure>
            {amount}
          </Line>
        </SummaryGrid.Row>
        {secondaryTotalAmount ? (
          <SummaryGrid.Row end last>
            <Line figure>{secondaryTotalAmount}</Line>
          </SummaryGrid.Row>
        ) : null}
      </SummaryGrid>
    );

  const feeTitle = isPaid ? 'transaction.transaction_fee' : 'transaction.transaction_fee_estimated';
  const amountTitle = collectible.includes(transactionType) ? 'transaction.token_id' : 'transaction.amount';
  return (
    <SummaryGrid>
      <SummaryGrid.Row>
        <Line>{strings(amountTitle)}</Line>
        <Line figure>{amount}</Line>
      </SummaryGrid.Row>
      <SummaryGrid.Row>
        <SummaryGrid.Col>
          <Line>{strings(fee ? feeTitle : 'transaction.transaction_fee_less')}</Line>
          {fee && onEditPress ? (
            <Text
              accessibilityRole="button"
              disabled={!gasEstimationReady}
              onPress={onEditPress}
              style={[
                typography.small,
                { color: colors.info.default, opacity: gasEstimationReady ? 1 : 0.5 },
              ]}
            >
              {`  ${strings('transaction.edit')}`}
            </Text>
          ) : null}
        </SummaryGrid.Col>
        {fee ? (
          <Awaited ready={gasEstimationReady}>
            <Line figure>{fee}</Line>
          </Awaited>
        ) : null}
      </SummaryGrid.Row>
      <SummaryGrid.Separator />
      <SummaryGrid.Row last={!secondaryTotalAmount}>
        <Line bold>{strings('transaction.total_amount')}</Line>
        <Awaited ready={gasEstimationReady}>
          <Line bold figure>
            {totalAmount}
          </Line>
        </Awaited>
      </SummaryGrid.Row>
      {secondaryTotalAmount ? (
        <SummaryGrid.Row end last>
          <Awaited ready={gasEstimationReady}>
            <Line figure>{secondaryTotalAmount}</Line>
          </Awaited>
        </SummaryGrid.Row>
      ) : null}
    </SummaryGrid>
  );
}

const styles = StyleSheet.create({
  figure: { flexShrink: 1, textAlign: 'right', textTransform: 'uppercase', fontVariant: ['tabular-nums'] },
  bar: {
    width: 96,
    height: 20,
    borderRadius: radius.s,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: space.xxs,
  },
});
