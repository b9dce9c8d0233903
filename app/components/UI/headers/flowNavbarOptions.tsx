import { track } from 'app/analytics/track';
import { AppDefaults } from 'app/engine/AppDefaults';
import { getUrlObj, isGatewayUrl } from 'app/engine/browserInput';
import { strings } from 'app/i18n/strings';
import { store } from 'app/store/store';
import type { ThemeColors } from 'app/theme/theme';
import { AccountAvatarButton } from './AccountAvatarButton';
import { BrowserNavbarTitle } from './BrowserNavbarTitle';
import { header, pageTitleStyle } from './header';
import {
  BackArrow,
  BackPicture,
  CloseGlyph,
  GlyphButton,
  MenuGlyph,
  pop,
  popParent,
  ShareGlyph,
  TextButton,
  TitleText,
  type DrawerReference,
  type HeaderNavigation,
  type HeaderRoute,
} from './headerControls';
import { NetworkNavbarTitle } from './NetworkNavbarTitle';

/** The contact form: its right text turns editing on and off. */
export const getEditableOptions = (
  title: string,
  navigation: HeaderNavigation,
  { params = {} }: HeaderRoute<{ mode?: string; editMode?: string; dispatch?(): void }>,
  colors: ThemeColors,
) => {
  const toggle = strings(params.editMode === 'edit' ? 'address_book.edit' : 'address_book.cancel');
  return header({
    colors,
    title,
    headerTitleStyle: pageTitleStyle(colors),
    left: <BackPicture testID="edit-contact-back-button" onPress={() => pop(navigation)} />,
    right: params.mode === 'add' ? null : <TextButton text={toggle} onPress={() => params.dispatch?.()} />,
  });
};

export const getPaymentRequestOptionsTitle = (
  title: string,
  navigation: HeaderNavigation,
  { params: { dispatch } = {} }: HeaderRoute<{ dispatch?(): void }>,
  colors: ThemeColors,
) =>
  header({
    colors,
    title,
    left: dispatch ? (
      <BackArrow testID="request-search-asset-back-button" onPress={() => dispatch()} />
    ) : null,
    right: <CloseGlyph onPress={() => pop(navigation)} />,
  });

export const getPaymentRequestSuccessOptionsTitle = (
  navigation: HeaderNavigation,
  colors: ThemeColors,
  title = '',
) =>
  header({
    colors,
    title,
    left: null,
    right: <CloseGlyph testID="send-link-close-button" onPress={() => pop(navigation)} />,
  });

export const getTransactionOptionsTitle = (
  title: string,
  navigation: HeaderNavigation,
  {
    name,
    params: { mode, disableModeChange, dispatch } = {},
  }: HeaderRoute<{ mode?: string; disableModeChange?: boolean; dispatch?(mode: 'edit'): void }>,
  colors: ThemeColors,
) => {
  const isEditing = mode === 'edit';
  return header({
    colors,
    title: <NetworkNavbarTitle title={isEditing ? 'transaction.edit' : title} disableNetwork />,
    left: isEditing ? null : (
      <TextButton
        text={strings('transaction.edit')}
        disabled={!!disableModeChange}
        testID="confirm-txn-edit-button"
        onPress={() => dispatch?.('edit')}
      />
    ),
    right:
      name === 'Send' ? (
        <TextButton
          text={strings('transaction.cancel')}
          testID="send-back-button"
          onPress={() => pop(navigation)}
        />
      ) : null,
  });
};

export const getApproveNavbar = (title: string) =>
  header({ title: <NetworkNavbarTitle title={title} disableNetwork />, left: null, right: null });

export const getSendFlowTitle = (
  title: string,
  navigation: HeaderNavigation,
  {
    params: { providerType = '', isPaymentRequest } = {},
  }: HeaderRoute<{ providerType?: string; isPaymentRequest?: boolean }>,
  colors: ThemeColors,
) => {
  const cancel = () => {
    track('SEND_FLOW_CANCEL', { view: title.split('.')[1], network: providerType });
    popParent(navigation);
  };
  return header({
    colors,
    title: <NetworkNavbarTitle title={title} disableNetwork />,
    left:
      title === 'send.send_to' || isPaymentRequest ? null : (
        <TextButton text={strings('transaction.back')} onPress={() => pop(navigation)} />
      ),
    right: <TextButton text={strings('transaction.cancel')} testID="send-cancel-button" onPress={cancel} />,
  });
};

const withoutWww = (host: string) => host.toLowerCase().replace(/^www\./, '');

/** Whose page the browser's header names. */
export function browserHeading(
  { url = '', icon, currentEnsName }: { url?: string; icon?: string; currentEnsName?: string },
  userGateway?: string,
): { hostname: string; https: boolean; icon?: string } {
  if (!url || getUrlObj(url).origin === getUrlObj(AppDefaults.HOMEPAGE_URL).origin)
    return { hostname: strings('browser.title'), https: false };
  const address = getUrlObj(url);
  const keepsGateway = url.includes(`${AppDefaults.IPFS_OVERRIDE_PARAM}=false`);
  const isNamed = currentEnsName && !keepsGateway && isGatewayUrl(address, userGateway);
  return {
    hostname: withoutWww(isNamed ? currentEnsName : address.host),
    https: url.slice(0, 6).toLowerCase() === 'https:',
    icon,
  };
}

export const getBrowserViewNavbarOptions = (
  route: HeaderRoute<{
    url?: string;
    icon?: string;
    currentEnsName?: string;
    error?: unknown;
    showUrlModal?(): void;
  }>,
  drawerRef: DrawerReference,
  colors: ThemeColors,
) => {
  const { PreferencesController } = store.getState().engine.backgroundState;
  const heading = browserHeading(route.params ?? {}, PreferencesController?.ipfsGateway);
  return header({
    colors,
    gestureEnabled: false,
    title: <BrowserNavbarTitle {...heading} error={!!route.params?.error} route={route} />,
    left: <MenuGlyph drawerRef={drawerRef} testID="hamburger-menu-button-browser" />,
    right: <AccountAvatarButton />,
    headerRightContainerStyle: { paddingRight: 10 },
  });
};

export const getBrowserViewWthTitleAndRightAction = (
  title: string,
  colors: ThemeColors,
  refresh?: () => void,
) =>
  header({
    colors,
    title,
    right: <GlyphButton name="refresh" label={strings('controls.refresh')} onPress={() => refresh?.()} />,
  });

export const getWebviewNavbar = (
  navigation: HeaderNavigation,
  { params: { title = '', dispatch } = {} }: HeaderRoute<{ title?: string; dispatch?(): void }>,
  colors: ThemeColors,
) =>
  header({
    colors,
    title: <TitleText style={{ maxHeight: 25, lineHeight: 25 }}>{title}</TitleText>,
    left: <BackArrow onPress={() => pop(navigation)} />,
    right: <ShareGlyph onPress={() => dispatch?.()} />,
  });

/** Leaves the screen, and then calls `onBack`. */
const back = (navigation: HeaderNavigation, onBack?: () => void) => (
  <BackArrow
    onPress={() => {
      pop(navigation);
      onBack?.();
    }}
  />
);

/** Closes the flow, and then calls `onCancel`. */
const cancel = (navigation: HeaderNavigation, onCancel?: () => void, plain = false) => (
  <TextButton
    text={strings('navigation.cancel')}
    plain={plain}
    onPress={() => {
      popParent(navigation);
      onCancel?.();
    }}
  />
);

export const getPaymentSelectorMethodNavbar = (
  navigation: HeaderNavigation,
  onCancel: (() => void) | undefined,
  colors: ThemeColors,
) =>
  header({
    colors,
    title: <TitleText>{strings('fiat_on_ramp.purchase_method')}</TitleText>,
    left: null,
    right: cancel(navigation, onCancel, true),
  });

export const getPaymentMethodApplePayNavbar = (
  navigation: HeaderNavigation,
  onBack: (() => void) | undefined,
  onCancel: (() => void) | undefined,
  colors: ThemeColors,
) =>
  header({
    colors,
    title: strings('fiat_on_ramp.amount_to_buy'),
    left: back(navigation, onBack),
    right: cancel(navigation, onCancel, true),
  });

export const getTransakWebviewNavbar = (
  navigation: HeaderNavigation,
  { params: { title = '' } = {} }: HeaderRoute<{ title?: string }>,
  onBack: (() => void) | undefined,
  colors: ThemeColors,
) => header({ colors, title, left: back(navigation, onBack) });

export const getFiatOnRampAggNavbar = (
  navigation: HeaderNavigation,
  { title = 'No title', showBack = true }: { title?: string; showBack?: boolean } = {},
  colors: ThemeColors,
  onCancel?: () => void,
) =>
  header({
    colors,
    title,
    left: showBack ? back(navigation) : null,
    right: cancel(navigation, onCancel),
  });

const swapTitle = ({ params }: HeaderRoute<{ title?: string }>) => (
  <NetworkNavbarTitle title={params?.title || 'Swap'} translate={false} disableNetwork />
);

export const getSwapsAmountNavbar = (
  navigation: HeaderNavigation,
  route: HeaderRoute<{ title?: string }>,
  colors: ThemeColors,
) => header({ colors, title: swapTitle(route), left: null, right: cancel(navigation) });

export const getSwapsQuotesNavbar = (
  navigation: HeaderNavigation,
  route: HeaderRoute<{
    title?: string;
    requestedTrade?: object;
    selectedQuote?: unknown;
    quoteBegin?: number;
  }>,
  colors: ThemeColors,
) => {
  const { requestedTrade, selectedQuote, quoteBegin = Date.now() } = route.params ?? {};
  const trackCancel = () => {
    if (selectedQuote) return;
    track('QUOTES_REQUEST_CANCELLED', {
      ...requestedTrade,
      responseTime: Date.now() - quoteBegin,
    });
  };
  return header({
    colors,
    title: swapTitle(route),
    left: back(navigation, trackCancel),
    right: cancel(navigation, trackCancel),
  });
};
