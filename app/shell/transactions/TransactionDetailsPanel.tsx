import { useMemo, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { space, touchTarget, typography } from 'app/components/UI/scale';
import { useTheme } from 'app/components/UI/theme';
import { ThemedButton } from 'app/components/UI/ThemedButton';
import { AppLogger } from 'app/engine/AppLogger';
import {
  findBlockExplorerForRpc,
  getBlockExplorerName,
  getNetworkTypeById,
  isMainNet,
  NO_RPC_BLOCK_EXPLORER,
  RPC,
} from 'app/engine/networks';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { toDateFormat } from '../dates';
import { getEtherscanBaseUrl, getEtherscanTransactionUrl } from '../explorerLinks';
import { openWebPage } from '../navigation/navigation';
import { DetailsModalLayout } from './DetailsModalLayout';
import { FormattedAddressText } from './FormattedAddressText';
import type { TransactionDetails } from './rowTypes';
import { StatusLabel } from './StatusLabel';
import { TransactionSummary } from './TransactionSummary';

export interface TransactionDetailsPanelProps {
  transactionObject: TransactionRecord;
  transactionDetails?: TransactionDetails;
  /** Closes what surrounds the panel. */
  close?: () => void;
  showSpeedUpModal: () => void;
  showCancelModal: () => void;
}

const { Body, Section, SectionTitle, Column } = DetailsModalLayout;

/** Also reads a nonce that was written with a leading "#". */
const renderNonce = (nonce: string) => `#${parseInt(nonce.replace(/^#/, ''), 16)}`;

/** The explorer page of a transaction, with its title. */
function explorerPage(rpcBlockExplorer: string | undefined, { networkID }: TransactionRecord, hash: string) {
  if (rpcBlockExplorer)
    return { url: `${rpcBlockExplorer}/tx/${hash}`, title: new URL(rpcBlockExplorer).hostname };
  const type = getNetworkTypeById(networkID);
  return {
    url: getEtherscanTransactionUrl(type, hash),
    title: getEtherscanBaseUrl(type).replace('https://', ''),
  };
}

/** Everything about one transaction, and what can still be done about it. */
export function TransactionDetailsPanel({
  transactionObject,
  transactionDetails,
  close,
  showSpeedUpModal,
  showCancelModal,
}: TransactionDetailsPanelProps) {
  const { colors } = useTheme();
  const provider = useSelector((state: RootState) => state.engine.backgroundState.NetworkController.provider);
  const frequentRpcList = useSelector(
    (state: RootState) => state.engine.backgroundState.PreferencesController.frequentRpcList,
  );
  const rpcBlockExplorer = useMemo(
    () =>
      provider.type === RPC
        ? findBlockExplorerForRpc(provider.rpcTarget ?? '', frequentRpcList) || NO_RPC_BLOCK_EXPLORER
        : undefined,
    [provider, frequentRpcList],
  );
  if (!transactionDetails) return null;

  const { status, time, transaction } = transactionObject;
  const { nonce } = transaction;
  const { transactionHash } = transactionDetails;
  const isOpen = status === 'submitted' || status === 'approved';
  const hasPage = transactionHash && status !== 'cancelled' && rpcBlockExplorer !== NO_RPC_BLOCK_EXPLORER;
  const explorerName = rpcBlockExplorer && (getBlockExplorerName(rpcBlockExplorer) ?? rpcBlockExplorer);

  const viewOnExplorer = () => {
    try {
      const { url, title } = explorerPage(rpcBlockExplorer, transactionObject, transactionHash!);
      openWebPage(url, title);
      close?.();
    } catch (error) {
      const { networkID } = transactionObject;
      void AppLogger.error(error, {
        message: `can't get a block explorer link for network `,
        networkID,
      });
    }
  };
  const choose = (show: () => void) => () => {
    if (!close) return;
    close();
    show();
  };
  const text = (content: ReactNode) => (
    <Text style={[typography.small, { color: colors.text.default }]}>{content}</Text>
  );

  return (
    <Body>
      <Section borderBottom>
        <Column>
          <SectionTitle>{strings('transactions.status')}</SectionTitle>
          <StatusLabel status={status} />
          {isOpen ? (
            <View style={styles.actions}>
              <ThemedButton type="normal" onPress={choose(showSpeedUpModal)} containerStyle={styles.action}>
                {strings('transaction.speedup')}
              </ThemedButton>
              <ThemedButton type="cancel" onPress={choose(showCancelModal)} containerStyle={styles.action}>
                {strings('transaction.cancel')}
              </ThemedButton>
            </View>
          ) : null}
        </Column>
        <Column end style={styles.narrow}>
          <SectionTitle>{strings('transactions.date')}</SectionTitle>
          {text(toDateFormat(time))}
        </Column>
      </Section>
      <Section borderBottom={Boolean(nonce)}>
        <Column>
          <SectionTitle>{strings('transactions.from')}</SectionTitle>
          <FormattedAddressText address={transactionDetails.renderFrom} type="short" />
        </Column>
        <Column end>
          <SectionTitle>{strings('transactions.to')}</SectionTitle>
          <FormattedAddressText address={transactionDetails.renderTo} type="short" />
        </Column>
      </Section>
      <Section>
        <Column>
          <SectionTitle style={styles.upper}>{strings('transactions.nonce')}</SectionTitle>
          {nonce ? text(renderNonce(nonce)) : null}
        </Column>
      </Section>
      <TransactionSummary
        amount={transactionDetails.summaryAmount}
        fee={transactionDetails.summaryFee}
        totalAmount={transactionDetails.summaryTotalAmount}
        secondaryTotalAmount={
          isMainNet(provider.chainId) ? transactionDetails.summarySecondaryTotalAmount : undefined
        }
        gasEstimationReady
        transactionType={transactionDetails.transactionType}
      />
      {hasPage ? (
        <Pressable accessibilityRole="link" onPress={viewOnExplorer} style={styles.link}>
          <Text style={[typography.smallBold, { color: colors.info.default }]}>
            {explorerName
              ? `${strings('transactions.view_on')} ${explorerName}`
              : strings('transactions.view_on_etherscan')}
          </Text>
        </Pressable>
      ) : null}
    </Body>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', gap: space.s, marginTop: space.s },
  action: { paddingVertical: space.s, paddingHorizontal: space.m, minHeight: 36 },
  narrow: { flex: 0 },
  upper: { textTransform: 'uppercase' },
  link: { minHeight: touchTarget, alignItems: 'center', justifyContent: 'center', marginTop: space.s },
});
