import { useCallback, useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ViewErrorBoundary } from 'app/access/errors/ViewErrorBoundary';
import { useHeader } from 'app/components/hooks/useHeader';
import type { HeaderNavigation } from 'app/components/UI/headers/headerControls';
import { getDrawerNavbarOptions, getNavbarOptionsWithBack } from 'app/components/UI/headers/navbarOptions';
import { PagedTabs, TabBar, type TabBarProps } from 'app/components/UI/layout/PagedTabs';
import { strings } from 'app/i18n/strings';
import { DrawerContext } from 'app/navigation/DrawerContext';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { getHasOrders } from 'app/store/slices/fiatOrders';
import { typography } from 'app/theme/scale';
import { useTheme, type ThemeColors } from 'app/theme/theme';
import { TransactionHistoryList } from 'app/wallet/history/TransactionHistoryList';
import { useTransactionHistory } from 'app/wallet/history/useTransactionHistory';
import { PurchasesList } from './PurchasesList';

type Props = ScreenProps<'TransactionsView'>;

/** Where a tapped notice leads. */
export const ActivityView = (props: Props) => <Activity {...props} header={getDrawerNavbarOptions} />;

/** The same, opened from another screen. */
export const ActivityModalView = (props: Props) => <Activity {...props} header={getNavbarOptionsWithBack} />;

/** What the account has done on this chain, and what it has bought, if anything. */
function Activity({ navigation, route, header }: Props & { header: typeof getNavbarOptionsWithBack }) {
  const { colors } = useTheme();
  const around = useContext(DrawerContext);
  const { drawerRef } = route.params ?? around;
  const hasOrders = useSelector(getHasOrders);
  const [index, setIndex] = useState(0);
  const title = hasOrders ? 'activity_view.title' : 'transactions_view.title';
  useHeader(
    navigation,
    useCallback(
      (theme: ThemeColors, own: HeaderNavigation) => header(title, false, drawerRef, theme, own),
      [header, title, drawerRef],
    ),
  );

  return (
    <ViewErrorBoundary view="ActivityView">
      <View style={[styles.fill, { backgroundColor: colors.background.default }]}>
        {hasOrders ? (
          <PagedTabs
            Bar={ActivityTabBar}
            index={index}
            onIndexChange={setIndex}
            pages={[
              { label: strings('transactions_view.title'), content: <ActivityTransactionsTab /> },
              { label: strings('fiat_on_ramp.purchases'), content: <PurchasesList /> },
            ]}
          />
        ) : (
          <ActivityTransactionsTab />
        )}
      </View>
    </ViewErrorBoundary>
  );
}

/** Its labels are not in capitals, and take the usual size. */
const ActivityTabBar = (bar: TabBarProps) => <TabBar {...bar} labelStyle={typography.smallBold} />;

function ActivityTransactionsTab() {
  return (
    <View testID="wallet-screen" style={styles.fill}>
      <TransactionHistoryList {...useTransactionHistory()} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
