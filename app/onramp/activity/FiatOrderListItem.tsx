import { toDateFormat } from 'app/i18n/dates';
import { TransactionPicture } from 'app/images/TransactionPicture';
import type { FiatOrder } from 'app/store/slices/fiatOrders';
import { StatusLabel } from 'app/transactions/StatusLabel';
import { ListRow } from 'app/wallet/history/ListRow';
import { boughtAmount, paidAmount, providerName, purchaseTitle } from './orderTexts';

export const FiatOrderListItem = ({ order }: { order: FiatOrder }) => (
  <ListRow>
    {order.createdAt ? <ListRow.Date>{toDateFormat(order.createdAt)}</ListRow.Date> : null}
    <ListRow.Content>
      <ListRow.Icon>
        <TransactionPicture name="received" size={36} />
      </ListRow.Icon>
      <ListRow.Body>
        <ListRow.Title numberOfLines={2}>{`${providerName(order)}: ${purchaseTitle(order)}`}</ListRow.Title>
        <StatusLabel status={order.state} context="fiat_on_ramp" />
      </ListRow.Body>
      <ListRow.Amounts>
        <ListRow.Amount>{boughtAmount(order)}</ListRow.Amount>
        <ListRow.FiatAmount>{paidAmount(order)}</ListRow.FiatAmount>
      </ListRow.Amounts>
    </ListRow.Content>
  </ListRow>
);
