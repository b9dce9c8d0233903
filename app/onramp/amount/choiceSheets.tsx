import { useMemo } from 'react';
import { ScrollView } from 'react-native';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { fuzzySearch } from 'app/components/UI/sheets/fuzzySearch';
import { SearchSheet } from 'app/components/UI/sheets/SearchSheet';
import { TokenSymbolIcon } from 'app/components/UI/TokenLogos/TokenSymbolIcon';
import { strings } from 'app/i18n/strings';
import { NETWORKS_NAMES } from 'app/store/onRampConstants';
import { space } from 'app/theme/scale';
import type { CryptoCurrency, FiatCurrency } from '../client/records';
import { Wordmark } from '../parts/Wordmark';
import { PaymentMethodList, type PaymentMethodListProps } from '../payment/PaymentMethodList';

interface SheetProps {
  isVisible: boolean;
  dismiss: () => void;
}

const find = fuzzySearch({ keys: ['label', 'detail', 'keywords'], threshold: 0.45, limit: 20 });

export const networkName = (chainId: string): string => NETWORKS_NAMES[chainId] ?? chainId;

interface TokenSelectModalProps extends SheetProps {
  chainId: string;
  tokens?: CryptoCurrency[];
  onItemPress: (token: CryptoCurrency) => void;
}

export function TokenSelectModal({
  isVisible,
  dismiss,
  chainId,
  tokens,
  onItemPress,
}: TokenSelectModalProps) {
  const network = networkName(chainId);
  const items = useMemo(
    () =>
      (tokens ?? []).map(token => ({
        token,
        key: token.id,
        label: token.symbol,
        detail: token.name,
        keywords: token.address,
        picture: <TokenSymbolIcon medium icon={token.logo} symbol={token.symbol} />,
        right: <Wordmark>{network}</Wordmark>,
      })),
    [tokens, network],
  );
  return (
    <SearchSheet
      testID="token-sheet"
      isVisible={isVisible}
      onClose={dismiss}
      title={strings('fiat_on_ramp_aggregator.select_a_cryptocurrency')}
      description={strings('fiat_on_ramp_aggregator.select_a_cryptocurrency_description', { network })}
      placeholder={strings('fiat_on_ramp_aggregator.search_by_cryptocurrency')}
      emptyText={searchString => strings('fiat_on_ramp_aggregator.no_tokens_match', { searchString })}
      items={items}
      find={find}
      onSelect={({ token }) => onItemPress(token)}
    />
  );
}

interface FiatSelectModalProps extends SheetProps {
  currencies?: FiatCurrency[];
  onItemPress: (id: string) => void;
}

export const FiatSelectModal = ({
  isVisible,
  dismiss,
  currencies = [],
  onItemPress,
}: FiatSelectModalProps) => (
  <SearchSheet
    testID="currency-sheet"
    isVisible={isVisible}
    onClose={dismiss}
    title={strings('fiat_on_ramp_aggregator.select_region_currency')}
    placeholder={strings('fiat_on_ramp_aggregator.search_by_currency')}
    emptyText={searchString => strings('fiat_on_ramp_aggregator.no_currency_match', { searchString })}
    items={currencies.map(({ id, name, symbol }) => ({ key: id, label: name ?? symbol, detail: symbol }))}
    find={find}
    onSelect={({ key }) => onItemPress(key)}
  />
);

export const PaymentMethodModal = ({ isVisible, dismiss, ...list }: SheetProps & PaymentMethodListProps) => (
  <BottomSheet
    testID="method-sheet"
    isVisible={isVisible}
    onClose={dismiss}
    title={strings('fiat_on_ramp_aggregator.select_payment_method')}
  >
    <ScrollView contentContainerStyle={{ gap: space.m, padding: space.l }}>
      <PaymentMethodList {...list} onSelectedPress={dismiss} />
    </ScrollView>
  </BottomSheet>
);
