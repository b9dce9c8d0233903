import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { FlatList, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { PressableRow } from 'app/components/UI/buttons/PressableRow';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { ModalToggle } from 'app/components/UI/sheets/ModalToggle';
import { FIAT_ORDER_PROVIDERS } from 'app/store/onRampConstants';
import { getOrders, type FiatOrder } from 'app/store/slices/fiatOrders';
import { useTheme } from 'app/theme/theme';
import { FiatOrderDetails } from './FiatOrderDetails';
import { FiatOrderListItem } from './FiatOrderListItem';

/** What the account has bought on this chain, newest first. */
export function PurchasesList() {
  const paddingBottom = useBottomRoom();
  return (
    <FlatList
      contentContainerStyle={{ paddingBottom }}
      data={useSelector(getOrders)}
      keyExtractor={({ provider, id }) => `${provider} ${id}`}
      renderItem={({ item }) => <Purchase order={item} />}
    />
  );
}

function Purchase({ order }: { order: FiatOrder }) {
  const { colors } = useTheme();
  const navigation = useNavigation<NavigationProp<{ OrderDetails: { orderId: string } }>>();
  const hasPage = order.provider === FIAT_ORDER_PROVIDERS.AGGREGATOR;
  return (
    <ModalToggle>
      {({ isVisible, showModal, hideModal }) => (
        <>
          <PressableRow
            onPress={hasPage ? () => navigation.navigate('OrderDetails', { orderId: order.id }) : showModal}
            style={{ borderBottomWidth: StyleSheet.hairlineWidth, borderColor: `${colors.border.muted}80` }}
          >
            <FiatOrderListItem order={order} />
          </PressableRow>
          <BottomSheet testID="order-details" isVisible={isVisible} onClose={hideModal}>
            <FiatOrderDetails order={order} closeModal={hideModal} />
          </BottomSheet>
        </>
      )}
    </ModalToggle>
  );
}
