import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { CallData } from '../parts/CallData';
import { Fact } from '../parts/Fact';
import { FactBox } from '../parts/FactBox';
import { InnerPage } from '../parts/InnerPage';

interface Props {
  actionKey: string;
  data?: string;
  toggleDataView: () => void;
}

/** The call data of a transaction, with the name of its method. */
export function TransactionDataView({ actionKey, data, toggleDataView }: Props) {
  const isPayment = actionKey === strings('transactions.tx_review_confirm');
  return (
    <InnerPage testID="transaction-data" title={strings('transaction.data')} action={toggleDataView}>
      <ThemedText grey>{strings('transaction.data_description')}</ThemedText>
      <FactBox>
        {isPayment ? null : <Fact label={strings('transaction.review_function')} value={actionKey} />}
        <Fact label={strings('transaction.review_hex_data')} />
        <CallData data={data} />
      </FactBox>
    </InnerPage>
  );
}
