/*
 * Puts a page's proposed network before the user in two views held by one component: a summary
 * with the buttons, and a details page that leads back to it. Both draw on the same array of
 * facts, so a value cannot differ between them. Addresses lose their credentials for display,
 * while the request itself goes to `acceptApproval` as it came. An alert carried by the request
 * becomes a notice above the buttons and does not disable confirming.
 */
import { useState } from 'react';
import { settings } from 'app/buildSettings';
import { Icon } from 'app/components/UI/pictures/Icon';
import { AlertBanner, AlertType } from 'app/components/UI/status/AlertBanner';
import { SheetLink } from 'app/components/UI/text/SheetLink';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { AppLogger } from 'app/engine/AppLogger';
import { renderShortText } from 'app/engine/general';
import { strings } from 'app/i18n/strings';
import { useTheme } from 'app/theme/theme';
import { withoutCredentials } from 'kit/rpc/HttpNode';
import { openUrl } from 'platform/links';
import type { NetworkToAdd } from '../../rpc/ApprovalTypes';
import { acceptApproval } from '../acceptApproval';
import { ApprovalFrame } from '../parts/ApprovalFrame';
import { Fact } from '../parts/Fact';
import { FactBox } from '../parts/FactBox';
import { InnerPage } from '../parts/InnerPage';
import { Question } from '../parts/Question';
import { RequestOriginHeader } from '../parts/RequestOriginHeader';
import type { ApprovalSheetProps } from '../queue/ApprovalRequest';
import { useSheetBack } from '../useSheetBack';

/** Opens outside the app: a screen of ours would lie below the sheet, and the request stays open. */
const Link = ({ url, text }: { url: string; text: string }) => (
  <ThemedText link accessibilityRole="link" onPress={() => openUrl(url).catch(AppLogger.error)}>
    {text}
  </ThemedText>
);

/** Asks whether a page may add a network, and shows any warning from the check against the public chain registry. */
export function AddNetworkApprovalView(props: ApprovalSheetProps<'ADD_ETHEREUM_CHAIN'>) {
  const { page, origin, data: network } = props.request;
  const [showDetails, setShowDetails] = useState(false);
  const showSummary = () => setShowDetails(false);
  // Only the details page has a step of its own to undo; on the summary the hook gets `undefined`.
  // It must be called before the early return below, since hooks have to run in the same order on
  // each render.
  useSheetBack(showDetails ? showSummary : undefined);
  // "https://trusted.example@evil.example" must read as the host that it is.
  const rpcUrl = withoutCredentials(network.rpcUrl);
  // The order counts: the summary takes `slice(0, 3)`, which is name, chain id and network
  // address, and leaves symbol and explorer to the details page. A fact put in front would push
  // the network address out of the summary. The labels serve as keys, so they must differ.
  const facts = [
    [strings('add_custom_network.display_name'), network.chainName],
    [strings('add_custom_network.chain_id'), network.chainId],
    [strings('add_custom_network.network_url'), rpcUrl],
    [strings('add_custom_network.currency_symbol'), network.ticker],
    [strings('add_custom_network.block_explorer_url'), withoutCredentials(network.blockExplorerUrl ?? '')],
  ].map(([label, value]) => <Fact key={label} label={label} value={value} />);

  // This replaces the whole frame, so neither button is on screen until the user goes back. Going
  // back mounts `ApprovalFrame` anew, and its reading time starts again from zero.
  if (showDetails)
    return (
      <InnerPage
        title={strings('add_custom_network.details_title')}
        action={showSummary}
        backTestID="go-back-button"
      >
        <FactBox>{facts}</FactBox>
      </InnerPage>
    );

  return (
    <ApprovalFrame
      testID="add-network-approval"
      cancelText={strings('spend_limit_edition.cancel')}
      confirmText={strings('spend_limit_edition.approve')}
      cancelTestID="connect-cancel-button"
      confirmTestID="connect-approve-button"
      onCancelPress={props.reject}
      onConfirmPress={() => acceptApproval(props)}
      notice={network.alert ? <RegistryWarning alert={network.alert} rpcUrl={rpcUrl} /> : null}
    >
      <RequestOriginHeader currentPageInformation={{ ...page, origin }} />
      <Question title={strings('add_custom_network.title')}>{strings('add_custom_network.warning')}</Question>
      <ThemedText centered>
        <ThemedText bold>{strings('add_custom_network.warning_subtext_1')}</ThemedText>
        {` ${strings('add_custom_network.warning_subtext_2')} `}
        <Link url={`${settings.supportUrl}/`} text={strings('add_custom_network.warning_subtext_3')} />
        {strings('unit.point')}
      </ThemedText>
      <FactBox>{facts.slice(0, 3)}</FactBox>
      <SheetLink text={strings('spend_limit_edition.view_details')} onPress={() => setShowDetails(true)} />
    </ApprovalFrame>
  );
}

/**
 * `rpcUrl` is the address that the caller has already stripped of credentials; `network.rpcUrl` in
 * its place would bring back the misleading text before the host. An alert other than
 * 'INVALID_CHAIN' gets the text for an unrecognized chain.
 */
function RegistryWarning({ alert, rpcUrl }: Pick<NetworkToAdd, 'alert' | 'rpcUrl'>) {
  const { colors } = useTheme();
  return (
    <AlertBanner
      testID="error-message-warning"
      type={AlertType.Warning}
      renderIcon={() => <Icon name="bell" size={18} color={colors.warning.default} />}
    >
      <ThemedText bold>
        {alert === 'INVALID_CHAIN'
          ? // The banner does not scroll, so a long address must not push the buttons away.
            strings('add_custom_network.invalid_chain', { rpcUrl: renderShortText(rpcUrl, 40) })
          : strings('add_custom_network.unrecognized_chain')}
      </ThemedText>
      {`\n${strings('add_custom_network.alert_recommend')} `}
      <Link url={settings.chainListPageUrl} text={strings('add_custom_network.alert_verify')} />
      {strings('unit.point')}
    </AlertBanner>
  );
}
