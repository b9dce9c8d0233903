import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { DetailsModalLayout } from 'app/components/UI/sheets/DetailsModalLayout';
import { FormattedAddressText } from 'app/components/UI/text/FormattedAddressText';
import { isMainNet } from 'app/engine/networks';
import { TX_CANCELLED } from 'app/engine/TransactionStatuses';
import { toDateFormat } from 'app/i18n/dates';
import { strings } from 'app/i18n/strings';
import { chainIdSelector } from 'app/store/slices/engine';
import { space } from 'app/theme/scale';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { ExplorerLink } from './ExplorerLink';
import { isReplaceable } from './isReplaceable';
import type { TransactionDetails } from './rowTypes';
import { TransactionStatusLabel } from './StatusLabel';
import { TransactionActions } from './TransactionActions';
import { TransactionSummary } from './TransactionSummary';
import { wasRefused } from './wasRefused';

interface TransactionDetailsPanelProps {
  transactionObject: TransactionRecord;
  transactionDetails?: TransactionDetails;
  /** Closes what surrounds the panel, once the explorer has opened. */
  close?: () => void;
  showSpeedUpModal: () => void;
  showCancelModal: () => void;
}

const { Body, Section, Column } = DetailsModalLayout;

/** Everything about one transaction, and what can still be done about it. */
export function TransactionDetailsPanel({
  transactionObject: record,
  transactionDetails: details,
  close,
  showSpeedUpModal,
  showCancelModal,
}: TransactionDetailsPanelProps) {
  const showsFiat = isMainNet(useSelector(chainIdSelector));
  if (!details) return null;
  const { nonce } = record.transaction;
  return (
    <Body>
      <Section borderBottom>
        <Column title={strings('transactions.status')}>
          <TransactionStatusLabel record={record} />
        </Column>
        <Column end title={strings('transactions.date')}>
          {toDateFormat(record.time)}
        </Column>
      </Section>
      <Section borderBottom={Boolean(nonce)}>
        <Column title={strings('transactions.from')}>
          <FormattedAddressText address={details.renderFrom} type="short" />
        </Column>
        <Column end title={strings('transactions.to')}>
          <FormattedAddressText address={details.renderTo} type="short" />
        </Column>
      </Section>
      {nonce ? (
        <Section>
          <Column title={strings('transactions.nonce')}>{`#${parseInt(nonce.replace(/^#/, ''), 16)}`}</Column>
        </Section>
      ) : null}
      <TransactionSummary
        amount={details.summaryAmount}
        fee={details.summaryFee}
        totalAmount={details.summaryTotalAmount}
        secondaryTotalAmount={showsFiat ? details.summarySecondaryTotalAmount : undefined}
        isPaid={!!(record.paidFee ?? record.blockNumber)}
        gasEstimationReady
        transactionType={details.transactionType}
      />
      {isReplaceable(record) ? (
        <View style={styles.actions}>
          <TransactionActions
            record={record}
            onReplace={kind => (kind === 'speedup' ? showSpeedUpModal() : showCancelModal())}
            buttonStyle={styles.action}
          />
        </View>
      ) : null}
      {details.transactionHash && record.status !== TX_CANCELLED && !wasRefused(record) ? (
        <ExplorerLink page="tx" of={details.transactionHash} onOpened={close} style={styles.link} />
      ) : null}
    </Body>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', gap: space.m, marginTop: space.l },
  action: { flex: 1, height: 50 },
  link: { marginTop: space.s },
});
