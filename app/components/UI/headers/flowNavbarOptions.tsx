import { ANALYTICS_EVENT_OPTS } from 'app/analytics/analyticsEvents';
import { AppDefaults } from 'app/engine/AppDefaults';
import { getUrlObj, isGatewayUrl } from 'app/engine/browserInput';
import { strings } from 'app/i18n/strings';
import { store } from 'app/store/store';
import type { ThemeColors } from 'app/theme/theme';
import { AccountAvatarButton } from './AccountAvatarButton';
import { BrowserNavbarTitle } from './BrowserNavbarTitle';
import {
  BackArrow,
  BackPicture,
  CloseGlyph,
  flatBar,
  GlyphButton,
  MenuGlyph,
  nothing,
  pageTitleStyle,
  pop,
  popParent,
  ShareGlyph,
  TextButton,
  TitleText,
  titleStyle,
  trackLater,
  type DrawerReference,
  type HeaderNavigation,
  type HeaderOptions,
  type HeaderRoute,
} from './headerControls';
import { NetworkNavbarTitle } from './NetworkNavbarTitle';

const withTitle = (colors: ThemeColors, title?: string): HeaderOptions => ({
  ...flatBar(colors),
  title: title ?? '',
  headerTitleStyle: titleStyle(colors),
});

const tint = (colors: ThemeColors): HeaderOptions => ({ headerTintColor: colors.primary.default });

/** The contact form: its right text turns editing on and off. */
export const getEditableOptions = (
  title: string,
  navigation: HeaderNavigation,
  route: HeaderRoute<{ mode?: string; editMode?: string; dispatch?(): void }>,
  colors: ThemeColors,
): HeaderOptions => {
  const { mode, editMode, dispatch } = route.params ?? {};
  return {
    ...withTitle(colors, title),
    ...tint(colors),
    headerTitleStyle: pageTitleStyle(colors),
    headerLeft: () => (
      <BackPicture
        color={colors.primary.default}
        testID="edit-contact-back-button"
        onPress={() => pop(navigation)}
      />
    ),
    headerRight:
      mode === 'add'
        ? nothing
        : () => (
            <TextButton
              text={strings(editMode === 'edit' ? 'address_book.edit' : 'address_book.cancel')}
              color={colors.primary.default}
              onPress={() => dispatch?.()}
            />
          ),
  };
};

export const getPaymentRequestOptionsTitle = (
  title: string,
  navigation: HeaderNavigation,
  route: HeaderRoute<{ dispatch?(): void }>,
  colors: ThemeColors,
): HeaderOptions => {
  const goBack: (() => void) | undefined = route.params?.dispatch;
  return {
    ...withTitle(colors, title),
    ...tint(colors),
    headerLeft: goBack
      ? () => (
          <BackArrow
            color={colors.primary.default}
            testID="request-search-asset-back-button"
            onPress={() => goBack()}
          />
        )
      : nothing,
    headerRight: () => <CloseGlyph color={colors.primary.default} onPress={() => pop(navigation)} />,
  };
};

export const getPaymentRequestSuccessOptionsTitle = (
  navigation: HeaderNavigation,
  colors: ThemeColors,
  title?: string,
): HeaderOptions => ({
  ...withTitle(colors, title),
  ...tint(colors),
  headerLeft: nothing,
  headerRight: () => (
    <CloseGlyph
      color={colors.primary.default}
      testID="send-link-close-button"
      onPress={() => pop(navigation)}
    />
  ),
});

export const getTransactionOptionsTitle = (
  title: string,
  navigation: HeaderNavigation,
  route: HeaderRoute<{ mode?: string; disableModeChange?: boolean; dispatch?(mode: 'edit'): void }>,
  colors: ThemeColors,
): HeaderOptions => {
  const { mode, dispatch, disableModeChange } = route.params ?? {};
  const editing = mode === 'edit';
  return {
    ...flatBar(colors),
    ...tint(colors),
    headerTitle: () => <NetworkNavbarTitle title={editing ? 'transaction.edit' : title} disableNetwork />,
    headerLeft: editing
      ? nothing
      : () => (
          <TextButton
            text={strings('transaction.edit')}
            color={colors.primary.default}
            disabled={!!disableModeChange}
            testID="confirm-txn-edit-button"
            onPress={() => dispatch?.('edit')}
          />
        ),
    headerRight:
      route.name === 'Send'
        ? () => (
            <TextButton
              text={strings('transaction.cancel')}
              color={colors.primary.default}
              testID="send-back-button"
              onPress={() => pop(navigation)}
            />
          )
        : nothing,
  };
};

export const getApproveNavbar = (title: string, _navigation?: HeaderNavigation): HeaderOptions => ({
  headerTitleAlign: 'center',
  headerTitle: () => <NetworkNavbarTitle title={title} disableNetwork />,
  headerLeft: nothing,
  headerRight: nothing,
});

export const getSendFlowTitle = (
  title: string,
  navigation: HeaderNavigation,
  route: HeaderRoute<{ providerType?: string; isPaymentRequest?: boolean }>,
  colors: ThemeColors,
): HeaderOptions => {
  const { providerType = '', isPaymentRequest } = route.params ?? {};
  return {
    ...flatBar(colors),
    headerTitle: () => <NetworkNavbarTitle title={title} disableNetwork />,
    headerLeft:
      title === 'send.send_to' || isPaymentRequest
        ? nothing
        : () => (
            <TextButton
              text={strings('transaction.back')}
              color={colors.primary.default}
              onPress={() => pop(navigation)}
            />
          ),
    headerRight: () => (
      <TextButton
        text={strings('transaction.cancel')}
        color={colors.primary.default}
        testID="send-cancel-button"
        onPress={() => {
          trackLater(ANALYTICS_EVENT_OPTS.SEND_FLOW_CANCEL, () => ({
            view: title.split('.')[1],
            network: providerType,
          }));
          popParent(navigation);
        }}
      />
    ),
  };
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
  navigation: HeaderNavigation,
  route: HeaderRoute<{
    url?: string;
    icon?: string;
    currentEnsName?: string;
    error?: unknown;
    showUrlModal?(): void;
  }>,
  drawerRef: DrawerReference,
  colors: ThemeColors,
): HeaderOptions => {
  const { PreferencesController } = store.getState().engine.backgroundState;
  const heading = browserHeading(route.params ?? {}, PreferencesController?.ipfsGateway);
  return {
    ...flatBar(colors),
    gestureEnabled: false,
    headerTitle: () => <BrowserNavbarTitle {...heading} error={!!route.params?.error} route={route} />,
    headerLeft: () => (
      <MenuGlyph
        drawerRef={drawerRef}
        color={colors.primary.default}
        testID="hamburger-menu-button-browser"
      />
    ),
    headerRight: () => <AccountAvatarButton />,
    headerRightContainerStyle: { paddingRight: 10 },
  };
};

export const getBrowserViewWthTitleAndRightAction = (
  title: string,
  _navigation: HeaderNavigation,
  _route: HeaderRoute,
  colors: ThemeColors,
  refresh?: () => void,
): HeaderOptions => ({
  ...withTitle(colors, title),
  ...tint(colors),
  headerRight: () => (
    <GlyphButton
      name="refresh"
      color={colors.primary.default}
      label={strings('controls.refresh')}
      onPress={() => refresh?.()}
    />
  ),
});

export const getWebviewNavbar = (
  navigation: HeaderNavigation,
  route: HeaderRoute<{ title?: string; dispatch?(): void }>,
  colors: ThemeColors,
): HeaderOptions => ({
  ...flatBar(colors),
  headerTitle: () => (
    <TitleText style={{ maxHeight: 25, lineHeight: 25, color: colors.text.default }}>
      {route.params?.title ?? ''}
    </TitleText>
  ),
  headerLeft: () => <BackArrow color={colors.primary.default} onPress={() => pop(navigation)} />,
  headerRight: () => <ShareGlyph color={colors.primary.default} onPress={() => route.params?.dispatch?.()} />,
});

/** Closes the flow, and then calls `onCancel`. */
const cancelText =
  (navigation: HeaderNavigation, colors: ThemeColors, onCancel?: () => void, plain = false) =>
  () => (
    <TextButton
      text={strings('navigation.cancel')}
      color={colors.primary.default}
      plain={plain}
      onPress={() => {
        popParent(navigation);
        onCancel?.();
      }}
    />
  );

const backArrow = (navigation: HeaderNavigation, colors: ThemeColors, onBack?: () => void) => () => (
  <BackArrow
    color={colors.primary.default}
    onPress={() => {
      pop(navigation);
      onBack?.();
    }}
  />
);

export const getPaymentSelectorMethodNavbar = (
  navigation: HeaderNavigation,
  onCancel: (() => void) | undefined,
  colors: ThemeColors,
): HeaderOptions => ({
  ...flatBar(colors),
  headerTitle: () => (
    <TitleText style={{ color: colors.text.default }}>{strings('fiat_on_ramp.purchase_method')}</TitleText>
  ),
  headerLeft: nothing,
  headerRight: cancelText(navigation, colors, onCancel, true),
});

export const getPaymentMethodApplePayNavbar = (
  navigation: HeaderNavigation,
  onBack: (() => void) | undefined,
  onCancel: (() => void) | undefined,
  colors: ThemeColors,
): HeaderOptions => ({
  ...withTitle(colors, strings('fiat_on_ramp.amount_to_buy')),
  headerLeft: backArrow(navigation, colors, onBack),
  headerRight: cancelText(navigation, colors, onCancel, true),
});

export const getTransakWebviewNavbar = (
  navigation: HeaderNavigation,
  route: HeaderRoute<{ title?: string }>,
  onBack: (() => void) | undefined,
  colors: ThemeColors,
): HeaderOptions => ({
  ...withTitle(colors, route.params?.title),
  ...tint(colors),
  headerLeft: backArrow(navigation, colors, onBack),
});

export const getFiatOnRampAggNavbar = (
  navigation: HeaderNavigation,
  { title = 'No title', showBack = true }: { title?: string; showBack?: boolean } = {},
  colors: ThemeColors,
  onCancel?: () => void,
): HeaderOptions => ({
  ...withTitle(colors, title),
  headerTitleAlign: 'center',
  headerLeft: showBack ? backArrow(navigation, colors) : nothing,
  headerRight: cancelText(navigation, colors, onCancel),
});

const swapTitle = (route: HeaderRoute<{ title?: string }>) => () => (
  <NetworkNavbarTitle title={route.params?.title || 'Swap'} translate={false} disableNetwork />
);

export const getSwapsAmountNavbar = (
  navigation: HeaderNavigation,
  route: HeaderRoute<{ title?: string }>,
  colors: ThemeColors,
): HeaderOptions => ({
  ...flatBar(colors),
  headerTitle: swapTitle(route),
  headerLeft: nothing,
  headerRight: cancelText(navigation, colors),
});

export const getSwapsQuotesNavbar = (
  navigation: HeaderNavigation,
  route: HeaderRoute<{
    title?: string;
    requestedTrade?: object;
    selectedQuote?: unknown;
    quoteBegin?: number;
  }>,
  colors: ThemeColors,
): HeaderOptions => {
  const { requestedTrade, selectedQuote, quoteBegin = Date.now() } = route.params ?? {};
  const track = () => {
    if (selectedQuote) return;
    trackLater(ANALYTICS_EVENT_OPTS.QUOTES_REQUEST_CANCELLED, () => ({
      ...requestedTrade,
      responseTime: Date.now() - quoteBegin,
    }));
  };
  return {
    ...flatBar(colors),
    headerTitle: swapTitle(route),
    headerLeft: () => (
      <BackArrow
        color={colors.primary.default}
        onPress={() => {
          track();
          pop(navigation);
        }}
      />
    ),
    headerRight: () => (
      <TextButton
        text={strings('navigation.cancel')}
        color={colors.primary.default}
        onPress={() => {
          track();
          popParent(navigation);
        }}
      />
    ),
  };
};
