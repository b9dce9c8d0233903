import { StyleSheet, View } from 'react-native';
import { WarningNotice } from 'app/components/UI/status/WarningNotice';
import { SheetLink } from 'app/components/UI/text/SheetLink';
import { toChecksumAddress } from 'app/engine/addresses';
import type { TokenCall } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import { useKnownPeople } from 'app/send/recipient/useKnownPeople';
import { space } from 'app/theme/scale';
import { parseRequester } from '../../parseRequester';
import { AddressFact } from '../parts/AddressFact';
import { Fact } from '../parts/Fact';
import { FactBox } from '../parts/FactBox';
import { Question } from '../parts/Question';
import { RequestOriginHeader } from '../parts/RequestOriginHeader';
import { SigningAccountCard } from '../parts/SigningAccountCard';
import { renderCall } from '../transaction/renderCall';
import type { TransactionRequest } from '../transaction/requestParams';
import type { CalledToken } from '../transaction/useToken';
import { CopyAddressButton } from './CopyAddressButton';

interface Props {
  request: TransactionRequest;
  /** As it will be signed. */
  approval: TokenCall;
  /** Missing while it is looked up. */
  token?: CalledToken;
  toggleEditPermission: () => void;
  copyContractAddress: () => void;
  onUpdateContractNickname: () => void;
}

/** Who may spend how much of which token, and who asks for that. */
export function ApproveReview({ request, approval, token, ...actions }: Props) {
  const { origin, page } = request;
  const { isLink } = parseRequester(origin);
  const { addressBook, network } = useKnownPeople();
  const nicknameExists = !!addressBook?.[network]?.[toChecksumAddress(approval.token)];
  const question = isLink
    ? 'spend_limit_edition.allow_to_address_access'
    : 'spend_limit_edition.allow_to_access';
  const trust = isLink
    ? 'spend_limit_edition.you_trust_this_address'
    : 'spend_limit_edition.you_trust_this_site';
  const isNFT = !!token?.tokenId;

  return (
    <>
      <RequestOriginHeader currentPageInformation={{ ...page, origin, spenderAddress: approval.party }} />
      <View testID="allow-access">
        <Question title={strings(question, { tokenSymbol: token?.name ?? token?.symbol ?? '…' })}>
          {strings(isNFT ? 'approval.one_nft' : trust)}
        </Question>
      </View>
      {token?.isUnreadable && !isNFT ? (
        <WarningNotice warningMessage={strings('approval.unknown_decimals')} />
      ) : null}
      <FactBox>
        <Fact
          testID="approve-allowance"
          label={strings(isNFT ? 'wallet.collectible' : 'spend_limit_edition.allowance')}
          value={token && renderCall(approval, token)}
        />
        <AddressFact
          testID="approve-spender"
          label={strings('spend_limit_edition.spender')}
          address={approval.party}
        />
        <AddressFact testID="contract-address" label={strings('nickname.contract')} address={approval.token}>
          <CopyAddressButton onPress={actions.copyContractAddress} />
        </AddressFact>
        <View style={styles.links}>
          {/* Another limit would be another NFT, which a contract that tells no decimals may give out as well. */}
          {token && !isNFT && !token.isUnreadable ? (
            <SheetLink
              testID="edit-permission-button"
              text={strings('spend_limit_edition.edit_permission')}
              onPress={actions.toggleEditPermission}
            />
          ) : null}
          <SheetLink
            testID="contract-nickname-button"
            text={strings(nicknameExists ? 'nickname.edit_nickname' : 'nickname.add_nickname')}
            onPress={actions.onUpdateContractNickname}
          />
        </View>
      </FactBox>
      <SigningAccountCard address={request.data.transaction.from} />
    </>
  );
}

const styles = StyleSheet.create({
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    margin: -space.m,
    marginTop: -space.s,
  },
});
