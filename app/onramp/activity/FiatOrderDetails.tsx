import { SummaryGrid } from 'app/components/UI/layout/SummaryGrid';
import { DetailsModalLayout } from 'app/components/UI/sheets/DetailsModalLayout';
import { FormattedAddressText } from 'app/components/UI/text/FormattedAddressText';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { toDateFormat } from 'app/i18n/dates';
import { strings } from 'app/i18n/strings';
import type { FiatOrder } from 'app/store/slices/fiatOrders';
import { StatusLabel } from 'app/transactions/StatusLabel';
import { boughtAmount, priceLines, providerName, purchaseTitle } from './orderTexts';

const { Header, Title, CloseIcon, Body, Section, Column } = DetailsModalLayout;
const text = (key: string) => strings(`fiat_on_ramp.${key}`);

const PriceRow = ({ label, price, last }: { label: string; price: string; last?: boolean }) => (
  <SummaryGrid.Row last={last}>
    <ThemedText bold={last}>{text(label)}</ThemedText>
    <ThemedText bold={last}>{price}</ThemedText>
  </SummaryGrid.Row>
);

/** One purchase, as far as its provider has told of it. */
export function FiatOrderDetails({ order, closeModal }: { order: FiatOrder; closeModal: () => void }) {
  const price = priceLines(order);
  return (
    <DetailsModalLayout>
      <Header>
        <Title>{purchaseTitle(order)}</Title>
        <CloseIcon onPress={closeModal} />
      </Header>
      <Body>
        <Section borderBottom>
          <Column title={text('status')}>
            <StatusLabel status={order.state} context="fiat_on_ramp" />
          </Column>
          {order.createdAt ? (
            <Column end title={text('date')}>
              {toDateFormat(order.createdAt)}
            </Column>
          ) : null}
        </Section>
        <Section borderBottom={Boolean(order.cryptoAmount)}>
          <Column title={text('from')}>{providerName(order)}</Column>
          <Column end title={text('to')}>
            <FormattedAddressText address={order.account} type="short" />
          </Column>
        </Section>
        {order.cryptoAmount ? (
          <Section>
            <Column title={text('amount')}>
              <ThemedText bold>{boughtAmount(order)}</ThemedText>
            </Column>
          </Section>
        ) : null}
        {price ? (
          <SummaryGrid>
            <PriceRow label="amount" price={price.amount} />
            <PriceRow label="Fee" price={price.fee} />
            <SummaryGrid.Separator />
            <PriceRow last label="total_amount" price={price.total} />
          </SummaryGrid>
        ) : null}
      </Body>
    </DetailsModalLayout>
  );
}
