import type { AlertState } from './slices/alert';
import type { BookmarksState } from './slices/bookmarks';
import type { BrowserState } from './slices/browser';
import type { CellState } from './slices/cell';
import type { CollectiblesState } from './slices/collectibles';
import type { EngineState } from './slices/engine';
import type { FiatOrdersState } from './slices/fiatOrders';
import type { KeldaState } from './slices/kelda';
import type { MintState } from './slices/mint';
import type { ModalsState } from './slices/modals';
import type { NavigationState } from './slices/navigation';
import type { NetworkOnboardedState } from './slices/networkOnboarded';
import type { NotificationState } from './slices/notification';
import type { OnboardingState } from './slices/onboarding';
import type { PrivacyState } from './slices/privacy';
import type { RecentsState } from './slices/recents';
import type { RelvoAvailabilityState } from './slices/relvoAvailability';
import type { SettingsState } from './slices/settings';
import type { SwapsState } from './slices/swaps';
import type { TransactionState } from './slices/transaction';
import type { UserState } from './slices/user';
import type { WizardState } from './slices/wizard';

/** Everything that the store holds. */
export interface RootState {
  collectibles: CollectiblesState;
  engine: EngineState;
  mint: MintState;
  kelda: KeldaState;
  cell: CellState;
  privacy: PrivacyState;
  bookmarks: BookmarksState;
  recents: RecentsState;
  browser: BrowserState;
  modals: ModalsState;
  settings: SettingsState;
  alert: AlertState;
  transaction: TransactionState;
  user: UserState;
  wizard: WizardState;
  onboarding: OnboardingState;
  notification: NotificationState;
  swaps: SwapsState;
  fiatOrders: FiatOrdersState;
  relvoAvailability: RelvoAvailabilityState;
  navigation: NavigationState;
  networkOnboarded: NetworkOnboardedState;
}
