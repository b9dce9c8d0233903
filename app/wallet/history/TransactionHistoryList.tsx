import { useCallback, useMemo, useRef, useState, type ReactNode } from 'react';
import { FlatList, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { useBusy } from 'app/components/hooks/useBusy';
import { RefreshOnPull } from 'app/components/UI/layout/RefreshOnPull';
import { Spinner } from 'app/components/UI/status/Spinner';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import { NothingYetPicture } from 'app/images/NothingYetPicture';
import type { RootState } from 'app/store/RootState';
import { selectedAddressSelector } from 'app/store/slices/engine';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { ExplorerLink } from 'app/transactions/ExplorerLink';
import { ImportMarker } from './ImportMarker';
import { layOutHistory, type HistoryItem } from './layOutHistory';
import type { TransactionHistory } from './splitTransactionHistory';
import { TransactionRow } from './TransactionRow';
import { TransactionSheets, type OpenTransaction } from './TransactionSheets';
import { importTimeSelector } from './useTransactionHistory';
import { useTransactionToView } from './useTransactionToView';

interface TransactionHistoryListProps extends TransactionHistory {
  /** Shows a spinner in place of the rows. */
  loading?: boolean;
  /** Scrolls with the rows, above them. It may have any height. */
  header?: ReactNode;
  /** Of the asset whose history this is. */
  assetSymbol?: string;
}

const none: HistoryItem[] = [];

/** An account's transactions, newest first. Only the rows in sight are drawn, however many there are. */
export function TransactionHistoryList({
  transactions,
  submittedTransactions,
  loading = false,
  header,
  assetSymbol,
}: TransactionHistoryListProps) {
  const { colors } = useTheme();
  const bottomRoom = useBottomRoom();
  const { fontScale } = useWindowDimensions();
  const selectedAddress = useSelector(selectedAddressSelector);
  const importTime = useSelector(importTimeSelector);
  const mayAskExplorer = useSelector((state: RootState) => state.privacy.thirdPartyApiMode);
  const [refreshing, refresh] = useBusy();
  const [headerHeight, setHeaderHeight] = useState(0);
  const [open, setOpen] = useState<OpenTransaction>();
  const list = useRef<FlatList<HistoryItem>>(null);
  const items = useMemo(
    () => (loading ? none : layOutHistory({ transactions, submittedTransactions }, importTime, fontScale)),
    [loading, transactions, submittedTransactions, importTime, fontScale],
  );

  useTransactionToView(id => {
    const index = items.findIndex(({ key }) => key === id);
    if (index < 0) return;
    list.current?.scrollToIndex({ index, animated: false });
    setOpen({ id, step: 'details' });
  });

  const renderItem = useCallback(
    ({ item: { tx, length } }: { item: HistoryItem }) =>
      tx ? (
        <TransactionRow tx={tx} height={length} assetSymbol={assetSymbol} onOpen={setOpen} />
      ) : (
        <ImportMarker importTime={importTime!} height={length} />
      ),
    [assetSymbol, importTime],
  );

  return (
    <View testID="txn-screen" style={[styles.fill, { backgroundColor: colors.background.default }]}>
      <FlatList
        ref={list}
        testID="transactions-screen"
        data={items}
        renderItem={renderItem}
        getItemLayout={(data, index) => {
          const { offset, length } = data![index];
          return { index, length, offset: headerHeight + offset };
        }}
        initialNumToRender={10}
        windowSize={5}
        refreshControl={
          <RefreshOnPull
            refreshing={refreshing}
            onRefresh={() => void refresh(() => mayAskExplorer && Engine.refreshTransactionHistory())}
          />
        }
        contentContainerStyle={[styles.content, { paddingBottom: bottomRoom }]}
        ListHeaderComponent={
          header ? (
            <View onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}>{header}</View>
          ) : null
        }
        ListEmptyComponent={<View style={styles.empty}>{loading ? <Spinner /> : <NoTransactions />}</View>}
        ListFooterComponent={
          items.length ? <ExplorerLink page="address" of={selectedAddress} style={styles.footer} /> : null
        }
      />
      <TransactionSheets open={open} onChange={setOpen} assetSymbol={assetSymbol} />
    </View>
  );
}

function NoTransactions() {
  const { colors } = useTheme();
  return (
    <>
      <NothingYetPicture />
      <Text style={[typography.body, { color: colors.text.muted }]}>{strings('wallet.no_transactions')}</Text>
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1 },
  empty: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space.l, padding: space.xxl },
  footer: { marginTop: space.m, marginBottom: space.xxl },
});
