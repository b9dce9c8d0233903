import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useTheme } from 'app/theme/theme';
import {
  getBrowserViewNavbarOptions,
  getPaymentRequestOptionsTitle,
  getSendFlowTitle,
  getWebviewNavbar,
} from '../UI/headers/flowNavbarOptions';
import {
  getDrawerNavbarOptions,
  getNavigationOptionsTitle,
  getOptinMetricsNavbarOptions,
  getTealHeader4Options,
  getWalletNavbarOptions,
} from '../UI/headers/navbarOptions';

const navigation = {};
const page = { params: { url: 'https://www.example.org/', title: 'example.org', dispatch() {} } };

const draw = (part: unknown) => (part as (() => ReactNode) | undefined)?.();

/** One header for each control that headers are made of. */
export function Headers() {
  const { colors } = useTheme();
  return [
    getDrawerNavbarOptions('transactions_view.title', false, null, colors),
    getWalletNavbarOptions('wallet.title', navigation, null, () => {}, colors),
    getNavigationOptionsTitle('Settings', navigation, false, colors),
    getSendFlowTitle('send.amount', navigation, {}, colors),
    getPaymentRequestOptionsTitle('Request', navigation, page, colors),
    getBrowserViewNavbarOptions(page, null, colors),
    getWebviewNavbar(navigation, page, colors),
    getOptinMetricsNavbarOptions(colors),
    getTealHeader4Options(navigation, 'Invitation'),
  ].map((options, index) => (
    <View key={index} style={[styles.bar, options.headerStyle as StyleProp<ViewStyle>]}>
      {draw(options.headerLeft)}
      {draw(options.headerTitle) ?? (
        <Text style={options.headerTitleStyle as TextStyle}>{options.title}</Text>
      )}
      {draw(options.headerRight)}
    </View>
  ));
}

const styles = StyleSheet.create({
  bar: { height: 56, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
