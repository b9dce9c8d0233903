import { useState } from 'react';
import { Pressable } from 'react-native';
import { Icon } from 'app/components/UI/pictures/Icon';
import { strings } from 'app/i18n/strings';
import { AddressFact } from '../parts/AddressFact';
import { CallData } from '../parts/CallData';
import { Fact } from '../parts/Fact';
import { FactBox } from '../parts/FactBox';
import { InnerPage } from '../parts/InnerPage';
import { CopyAddressButton } from './CopyAddressButton';

interface Props {
  /** Empty for a link or a scanned code. */
  host: string;
  contractAddress: string;
  allowance: string;
  data?: string;
  copyContractAddress: () => void;
  toggleViewDetails: () => void;
}

/** The particulars of an approval, down to its call data. */
export function ApproveDetailsCard({ host, contractAddress, allowance, data, ...actions }: Props) {
  const [viewData, setViewData] = useState(false);
  return (
    <InnerPage
      testID="approve-details"
      title={strings('spend_limit_edition.transaction_details')}
      action={actions.toggleViewDetails}
    >
      <FactBox>
        {host ? <Fact label={strings('spend_limit_edition.site_url')} value={host} /> : null}
        <AddressFact label={strings('spend_limit_edition.contract_address')} address={contractAddress}>
          <CopyAddressButton onPress={actions.copyContractAddress} />
        </AddressFact>
        <Fact label={strings('spend_limit_edition.allowance')} value={allowance} />
      </FactBox>
      <FactBox>
        <Pressable
          accessibilityRole="button"
          aria-expanded={viewData}
          hitSlop={12}
          onPress={() => setViewData(!viewData)}
        >
          <Fact label={strings('spend_limit_edition.view_data')}>
            <Icon name={viewData ? 'chevron-up' : 'chevron-down'} size={18} />
          </Fact>
        </Pressable>
        {viewData ? (
          <>
            <Fact label={strings('spend_limit_edition.function')} value="Approve" />
            <CallData data={data} />
          </>
        ) : null}
      </FactBox>
    </InnerPage>
  );
}
