/*
 * Shows how well known the bought token is. No token or the coin leaves an empty area, more than
 * one source gives a quiet line, and fewer give an alert with a button to go on. The
 * acknowledgement belongs to the parent; the state kept here is whether the explanation is open.
 */
import { StyleSheet, View } from 'react-native';
import { useModalVisibility } from 'app/components/hooks/useModalVisibility';
import { InfoSheet } from 'app/components/UI/sheets/InfoSheet';
import { AlertType } from 'app/components/UI/status/AlertBanner';
import { Bold, Sentence } from 'app/components/UI/text/Sentence';
import { isDynamicToken, isSwapsNativeAsset, type SwapsTokenInfo } from 'app/engine/swaps';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';
import { AcknowledgeAlert } from '../parts/AcknowledgeAlert';
import { Link } from '../parts/Link';
import { useExplorerLinks } from '../parts/useExplorerLinks';
import { isVerified } from './swapPair';

interface TokenVerificationProps {
  token?: SwapsTokenInfo;
  isAcknowledged: boolean;
  onAcknowledge: () => void;
}

/** How many sources vouch for the token that is bought, as a warning when they are few. */
export function TokenVerification({ token, isAcknowledged, onAcknowledge }: TokenVerificationProps) {
  const explorer = useExplorerLinks();
  const [isExplaining, , explain, hideExplanation] = useModalVisibility();
  if (!token || isSwapsNativeAsset(token)) return <View style={styles.area} />;

  const { address, symbol, occurrences } = token;
  // The link also stands inside the explanation, which would otherwise stay open when the explorer
  // is called.
  const verify = () => {
    hideExplanation();
    explorer?.openToken(address);
  };
  // Without an explorer plain words take the link's place, so the sentences around it stay
  // complete.
  const link = explorer ? <Link onPress={verify}>{explorer.name}</Link> : strings('swaps.a_block_explorer');
  const point = strings('unit.point');

  // isBlocked relies on the same test, so a token that blocks the form is sure to reach the alert
  // below, where it can be acknowledged.
  if (isVerified(token))
    return (
      <View style={styles.area}>
        <Sentence small centered grey end={point}>
          <Bold>{strings('swaps.verified_on_sources', { sources: occurrences })}</Bold>
          {strings('swaps.verify_on')}
          {link}
        </Sentence>
      </View>
    );

  // A count above 1 has already returned. What is left is a warning for a count of 1 on a token
  // that is not dynamic, and an error for a missing count, a count of 0 or a dynamic token.
  const isUnlisted = !occurrences || isDynamicToken(token);
  return (
    <View style={styles.area}>
      <AcknowledgeAlert
        testID="token-alert"
        type={isUnlisted ? AlertType.Error : AlertType.Warning}
        title={strings(isUnlisted ? 'swaps.added_manually' : 'swaps.only_verified_on', {
          symbol,
          occurrences,
        })}
        action={isAcknowledged ? undefined : strings('swaps.continue')}
        onPress={onAcknowledge}
        onInfoPress={explain}
      >
        <Sentence small end={isUnlisted ? undefined : point}>
          {strings(isUnlisted ? 'swaps.verify_this_token_on' : 'swaps.verify_address_on')}
          {link}
          {isUnlisted && strings('swaps.make_sure_trade')}
        </Sentence>
      </AcknowledgeAlert>
      <InfoSheet
        isVisible={isExplaining}
        toggleModal={hideExplanation}
        title={strings('swaps.token_verification')}
        body={
          <Sentence infoModal>
            {strings('swaps.token_multiple')}
            {strings('swaps.token_check')}
            {link}
            {strings('swaps.token_to_verify')}
          </Sentence>
        }
      />
    </View>
  );
}

/**
 * The empty area has the same minimum height, so a message that fits into it does not shift the
 * form.
 */
const styles = StyleSheet.create({ area: { minHeight: 44, paddingTop: space.xs } });
