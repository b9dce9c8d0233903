/*
 * Draws an order's page body from one order record: a status header, the amount bought, a box of
 * labelled figures and, where the provider has one, a support link. Amounts arrive from
 * orderFigures as finished text, with dots in place of what is unknown. Names and ids come from
 * the aggregator data, which may be absent, so the code reads it with optional access and leaves
 * out or dots whatever is missing. Of the components declared here, only the explorer link reads
 * the store; the rest follows the order passed in.
 */
import { StyleSheet, View } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { getBlockExplorerName } from 'app/engine/networks';
import { toDateFormat } from 'app/i18n/dates';
import { strings } from 'app/i18n/strings';
import { FIAT_ORDER_STATES } from 'app/store/onRampConstants';
import type { FiatOrder } from 'app/store/slices/fiatOrders';
import { typography } from 'app/theme/scale';
import { blockExplorerSelector } from 'app/transactions/blockExplorerSelector';
import { providerName } from '../activity/orderTexts';
import { providerLink } from '../client/providerLinks';
import { aggregatorData } from '../orders/aggregatorOrders';
import { ExternalLink } from '../parts/ExternalLink';
import { Row, Rule } from '../parts/Row';
import { SelectableBox } from '../parts/SelectableBox';
import { orderFigures } from './orderFigures';
import { OrderStage } from './OrderStage';

const location = 'Order Details Screen';
/**
 * The key is put together at run time, so searching the code for a full key such as the one ending
 * in order_details.total_fees does not find its use here.
 */
const text = (name: string) => strings(`fiat_on_ramp_aggregator.order_details.${name}`);

export function OrderDetailCard({ order }: { order: FiatOrder }) {
  const data = aggregatorData(order);
  const figures = orderFigures(order);
  // Serves twice: without a name the payment method block is left out, and OrderStage falls back
  // to its bank wording for an order still in progress.
  const method = data?.paymentMethod?.name;
  const support = providerLink(data?.provider, 'SUPPORT');
  return (
    <>
      <OrderStage
        stage={order.state}
        paymentType={method}
        cryptocurrency={order.cryptocurrency}
        providerName={data?.provider?.name}
      />
      <View>
        <ThemedText centered style={typography.title}>
          {figures.tokens}
        </ThemedText>
        <ThemedText centered small grey>
          {figures.net}
        </ThemedText>
      </View>
      <SelectableBox testID="order-card">
        <ThemedText bold big>
          {text('details')}
        </ThemedText>
        <Line label={text('id')} value={data?.providerOrderId} />
        <Line
          label={text('date_and_time')}
          value={order.createdAt ? toDateFormat(order.createdAt) : undefined}
        />
        {method ? (
          <View>
            <Line label={text('payment_method')} value={method} />
            <ThemedText small grey right>
              {text('via')} {providerName(order)}
            </ThemedText>
          </View>
        ) : null}
        <Line label={text('token_amount')} value={figures.tokens} />
        <Line label={text('exchange_rate')} value={figures.rate} />
        <Line label={`${order.currency ?? ''} ${text('amount')}`.trim()} value={figures.net} />
        <Line label={text('total_fees')} value={figures.fees} />
        <Rule />
        <Line label={text('purchase_amount')} value={figures.total} />
        {order.state === FIAT_ORDER_STATES.COMPLETED && order.txHash ? (
          <DeliveryLink hash={order.txHash} />
        ) : null}
      </SelectableBox>
      {support ? (
        <View>
          <ThemedText centered grey>
            {text('questions')}
          </ThemedText>
          <ExternalLink url={support} event={{ location, text: 'Provider Order Tracking' }}>
            {`${text('contact')} ${providerName(order)} ${text('support')}`}
          </ExternalLink>
        </View>
      ) : null}
    </>
  );
}

/**
 * The dots replace undefined only, so a caller with nothing to show must pass undefined, as the
 * date line does when createdAt is not set. An empty string would leave the value blank.
 */
const Line = ({ label, value = '...' }: { label: string; value?: string }) => (
  <Row style={styles.line}>
    <ThemedText grey style={styles.label}>
      {label}
    </ThemedText>
    <ThemedText bold right selectable style={styles.value}>
      {value}
    </ThemedText>
  </Row>
);

/**
 * A component of its own because hooks cannot be called conditionally: the explorer is read from
 * the store only when a completed order with a transaction hash is on show.
 */
function DeliveryLink({ hash }: { hash: string }) {
  // With shallowEqual, a new explorer object whose fields are unchanged does not cause another
  // render.
  const explorer = useSelector(blockExplorerSelector, shallowEqual);
  // A custom explorer is named after its URL and any other is called Etherscan. With no explorer
  // the name stays falsy, so the link text uses the general wording and its url is falsy as well.
  const name = explorer && (explorer.isCustom ? getBlockExplorerName(explorer.url) : 'Etherscan');
  return (
    <ExternalLink
      url={explorer && `${explorer.url}/tx/${hash}`}
      event={{ location, text: 'Etherscan Transaction' }}
    >
      {`${text('etherscan')} ${name || text('a_block_explorer')}`}
    </ExternalLink>
  );
}

/**
 * A label takes at most 60% of the row and the value fills the rest. Aligning to the top keeps the
 * label beside the first line of a value that wraps, such as a long order id.
 */
const styles = StyleSheet.create({
  line: { alignItems: 'flex-start' },
  label: { maxWidth: '60%' },
  value: { flex: 1 },
});
