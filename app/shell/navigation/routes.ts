import type { StackNavigationOptions } from '@react-navigation/stack';
import { settings } from 'app/buildSettings';

/**
 * The whole route tree of the app, as data. Screens open each other by these names; the navigators are made from
 * this table, and each feature folder brings the screens themselves in its `screens.ts`.
 */
export interface Row {
  /** The screen's name in a feature's `screens.ts`; the route's own name when left out. */
  screen?: string;
  /** A navigator of this table, in place of a screen. */
  navigator?: string;
  /** The navigator that the screen draws inside itself. */
  around?: string;
  options?: StackNavigationOptions;
  initialParams?: Record<string, unknown>;
  /** Navigating to this route always resets the whole navigation state. */
  alone?: boolean;
  /** The screen shows a phrase or a key, so the lock closes it. */
  secret?: boolean;
}

export interface NavigatorTable {
  /** `modal` slides its screens up, `card` in from the side. */
  form: 'card' | 'modal' | 'tabs';
  /** Whether screens show a header, which they set themselves. */
  headers: boolean;
  /** Cards let the screen below shine through. */
  transparent?: boolean;
  initial?: string;
  /** The initial route stays at the bottom of the stack, whichever screen the navigator is opened with. */
  keepsInitial?: boolean;
  /** Also takes aliases, and the names of routes in the navigators inside it. */
  searches?: boolean;
  routes: Record<string, Row>;
}

const screens = <Name extends string = never>(...names: Name[]) =>
  Object.fromEntries(names.map(name => [name, {}])) as Record<Name, Row>;
const noAnimation = { animation: 'none' } as const;
const noHeader = { headerShown: false } as const;

const secret = { secret: true } as const;

const backupRoutes = {
  ManualBackupStep1: secret,
  ManualBackupStep2: secret,
  ManualBackupStep3: {},
} as const;
const settingsRoutes = {
  ...screens(
    'Settings',
    'GeneralSettings',
    'AdvancedSettings',
    'SecuritySettings',
    'ExperimentalSettings',
    'NetworksSettings',
    'NetworkSettings',
    'CompanySettings',
    'ContactsSettings',
    'ContactForm',
    'WalletConnectSessionsView',
    'ResetPassword',
  ),
  RevealPrivateCredentialView: secret,
} as const;

/** Finished pieces that nothing in the app leads to. Developers and tests open them by name. */
const previews = settings.release
  ? []
  : (['GuidedTour', 'WhatsNewModal', 'DappListPage', 'NftMarketSamplePage'] as const);

export const navigators = {
  Root: {
    form: 'card',
    headers: false,
    routes: {
      Login: { alone: true, options: noAnimation },
      OnboardingRootNav: { navigator: 'OnboardingRootNav' },
      HomeNav: { navigator: 'HomeNav', alone: true, options: noAnimation },
      ...screens(...(settings.release ? [] : (['Showcase'] as const))),
    },
  },
  OnboardingRootNav: {
    form: 'modal',
    headers: false,
    initial: 'OnboardingNav',
    searches: true,
    routes: {
      OnboardingNav: { navigator: 'OnboardingNav' },
      ...screens('SyncWithExtensionSuccess', 'SingleEmailBoarding', 'ImportFromSeed', 'QRScanner'),
      Webview: { navigator: 'Webview' },
    },
  },
  OnboardingNav: {
    form: 'card',
    headers: true,
    initial: 'Onboarding',
    routes: {
      ...screens(
        'Onboarding',
        'OnboardingCarousel',
        'ExtensionSync',
        'ImportFromSeed',
        'ChoosePassword',
        'EmailRegisterOnboarding',
        'AccountBackupStep1',
      ),
      ...backupRoutes,
      ...screens('OptinMetrics'),
    },
  },
  HomeNav: {
    form: 'modal',
    headers: false,
    initial: 'Main',
    keepsInitial: true,
    searches: true,
    routes: { Main: { around: 'Main' } },
  },
  /** The signed-in app; drawn inside the screen `Main`. */
  Main: {
    form: 'modal',
    headers: false,
    initial: 'Home',
    keepsInitial: true,
    searches: true,
    routes: {
      CollectiblesDetails: {
        options: { ...noAnimation, presentation: 'transparentModal', cardOverlayEnabled: false },
      },
      BorvikStack: { navigator: 'BorvikStack' },
      KeldaStack: { around: 'KeldaStack' },
      Home: { screen: 'HomeTabs', around: 'Tabs' },
      Webview: { navigator: 'Webview' },
      BrowserFlow: { navigator: 'BrowserFlow' },
      BrowserFlowModal: { navigator: 'BrowserFlowModal' },
      BuyBrowserFlowModal: { navigator: 'BuyBrowserFlowModal' },
      BrowserUrlModal: {
        options: { ...noAnimation, presentation: 'transparentModal', cardOverlayEnabled: false },
      },
      SettingsView: { navigator: 'SettingsView' },
      ImportPrivateKeyView: { navigator: 'ImportPrivateKeyView' },
      ConnectQRHardwareFlow: { navigator: 'ConnectQRHardwareFlow' },
      SendView: { navigator: 'SendView' },
      SendFlowView: { navigator: 'SendFlowView' },
      AddBookmarkView: { navigator: 'AddBookmarkView' },
      OfflineModeView: { navigator: 'OfflineModeView' },
      QRScanner: {},
      LockScreen: { options: { ...noAnimation, presentation: 'card', gestureEnabled: false } },
      PaymentRequestView: { navigator: 'PaymentRequestView' },
      FiatOnRamp: { navigator: 'FiatOnRamp' },
      FiatOnRampAggregator: { around: 'FiatOnRampAggregator' },
      Swaps: { navigator: 'Swaps' },
      SetPasswordFlow: { navigator: 'SetPasswordFlow' },
      TransactionsHomeModal: { navigator: 'TransactionsHomeModal' },
      TransactionsHome: { around: 'TransactionsHome' },
      ReviewModal: { options: { ...noAnimation, presentation: 'transparentModal' } },
    },
  },
  /** Drawn inside the screen `HomeTabs`. */
  Tabs: {
    form: 'tabs',
    headers: false,
    initial: 'Home',
    routes: {
      ...screens('Home', 'NFTMarket', 'KeldaCreate', 'KeldaShequ'),
      KeldaMe: { navigator: 'KeldaMe' },
    },
  },
  Webview: { form: 'card', headers: true, routes: screens('SimpleWebview') },
  BrowserFlow: {
    form: 'modal',
    headers: true,
    transparent: true,
    initial: 'BrowserView',
    routes: screens('BrowserView'),
  },
  BrowserFlowModal: {
    form: 'modal',
    headers: true,
    transparent: true,
    initial: 'BrowserView',
    routes: {
      BrowserView: {
        screen: 'ModalBrowserView',
        initialParams: { from: 'chargeEnergy' },
        options: { title: 'Charge' },
      },
      DappView: {
        screen: 'ModalBrowserView',
        initialParams: { from: 'DappView' },
        options: { title: 'DappView' },
      },
    },
  },
  BuyBrowserFlowModal: {
    form: 'modal',
    headers: true,
    transparent: true,
    routes: {
      BrowserView: {
        screen: 'BuyPopBrowserView',
        initialParams: { from: 'buyNFT' },
        options: { title: 'Buy NFT' },
      },
    },
  },
  SettingsView: {
    form: 'modal',
    headers: false,
    transparent: true,
    initial: 'SettingsFlow',
    routes: { SettingsFlow: { navigator: 'SettingsFlow' }, ThemeSettings: { options: noAnimation } },
  },
  ImportPrivateKeyView: {
    form: 'card',
    headers: false,
    routes: { ImportPrivateKey: secret, ImportPrivateKeySuccess: {} },
  },
  ConnectQRHardwareFlow: { form: 'card', headers: false, routes: screens('ConnectQRHardware') },
  SendView: { form: 'card', headers: true, routes: screens('Send') },
  SendFlowView: {
    form: 'card',
    headers: true,
    initial: 'SendTo',
    routes: screens('SendTo', 'Amount', 'Confirm'),
  },
  AddBookmarkView: { form: 'card', headers: true, routes: screens('AddBookmark') },
  OfflineModeView: { form: 'card', headers: true, routes: { OfflineMode: { options: noHeader } } },
  PaymentRequestView: {
    form: 'card',
    headers: true,
    routes: screens('PaymentRequest', 'PaymentRequestSuccess'),
  },
  FiatOnRamp: {
    form: 'card',
    headers: true,
    initial: 'PaymentMethodSelector',
    routes: screens(
      'PaymentMethodSelector',
      'PaymentMethodApplePay',
      'TransakFlow',
      'MoonPayFlow',
      'GasEducationCarousel',
    ),
  },
  /** Drawn inside the screen of the same name, which holds what these screens share. */
  FiatOnRampAggregator: {
    form: 'card',
    headers: true,
    initial: 'GetStarted',
    routes: {
      ...screens('GetStarted', 'PaymentMethod', 'AmountToBuy', 'GetQuotes', 'Checkout', 'Region'),
      RegionHasStarted: { screen: 'Region', options: noAnimation },
    },
  },
  Swaps: { form: 'card', headers: true, routes: screens('SwapsAmountView', 'SwapsQuotesView') },
  SetPasswordFlow: {
    form: 'card',
    headers: true,
    routes: {
      ...screens('ChoosePassword', 'AccountBackupStep1'),
      ...backupRoutes,
      ...screens('OptinMetrics'),
    },
  },
  TransactionsHomeModal: {
    form: 'modal',
    headers: true,
    routes: { TransactionsView: { screen: 'ActivityModalView' }, OrderDetails: {} },
  },
  TransactionsHome: {
    form: 'modal',
    headers: true,
    routes: { TransactionsView: { screen: 'ActivityView' }, OrderDetails: {} },
  },
  BorvikStack: {
    form: 'card',
    headers: true,
    routes: {
      ...screens(
        'AccountBackupStep1',
        'ResetPassword',
        'BrowserView',
        'BuyNft',
        'yuyue',
        'RuZhu',
        'ArticleDetail',
        'MyArticle',
        'searchArticle',
        'PersonDetail',
        'EditInfo',
        'updatePwd',
        'setting',
        'PublishGood',
        'ViewMessage',
        'processdetail',
        'MechanismD',
        'MechanismDetail',
        'Stacking',
        'buyPackage',
        'AllPackage',
        'yuyuesuccess',
      ),
      KeldaZhiliao: { options: noHeader },
      ...screens(
        'detail',
        'myInvite',
        'SellNft',
        'NftSellDetail',
        'Agent',
        'Details',
        'buyThings',
        'myAssets',
        'Mechanism',
        'ZhiYA',
        'AgencyCert',
        'Productlaunch',
        'InstitutAuth',
        'nodeSettings',
        'shouhouTousu',
        'Result',
        'myCode',
      ),
    },
  },
  /** Drawn inside the side drawer. */
  KeldaStack: {
    form: 'card',
    headers: true,
    routes: {
      ...screens(
        'yuyue',
        'MyOrder',
        'OrderSystem',
        'Reserve',
        'BrowserView',
        'NFTBrowserView',
        'TradeBrowserView',
        'KeldaSettings',
        'KeldaWallet',
        'NftDetail',
        'MyNFTList',
        'Asset',
        'Collectible',
        'AddAsset',
        'KeldaConnect',
        'ProfileEdit',
        'ChoosePassword',
        'AccountBackupStep1',
      ),
      SingleEmailBoarding: { options: noHeader },
      ImportFromSeed: secret,
      ...backupRoutes,
      ...settingsRoutes,
      ...screens('EnterPasswordSimple', ...previews),
    },
  },
  KeldaMe: {
    form: 'card',
    headers: true,
    initial: 'KeldaMe',
    keepsInitial: true,
    routes: {
      KeldaMe: { options: noHeader },
      ...screens('BuyNft', 'KeldaSettings'),
      ...settingsRoutes,
      ...screens('EnterPasswordSimple'),
    },
  },
  SettingsFlow: {
    form: 'card',
    headers: true,
    initial: 'Settings',
    routes: { ...settingsRoutes, ...backupRoutes, ...screens('EnterPasswordSimple') },
  },
} as const satisfies Record<string, NavigatorTable>;

export type NavigatorName = keyof typeof navigators;

/** Names that callers use and no navigator has, with the routes that they open. */
export const aliases = {
  BrowserTabHome: 'BrowserFlow',
  WalletView: 'KeldaWallet',
  WalletTabHome: 'KeldaWallet',
} as const;

declare module 'app/navigation/routeTypes' {
  interface RouteTree {
    navigators: typeof navigators;
    aliases: typeof aliases;
  }
}
