/*
 * Maps route names to loaders that import a screen's module on demand and pick its named export;
 * `satisfies` checks the table yet keeps its exact keys.
 */
import type { Screens } from 'app/navigation/routeTypes';

export const shellScreens = {
  Main: () => import('./main/Main').then(m => m.Main),
  HomeTabs: () => import('./HomeTabs').then(m => m.HomeTabs),
  KeldaStack: () => import('./KeldaStack').then(m => m.KeldaStack),
  TransactionsHome: () => import('./TransactionsHome').then(m => m.TransactionsHome),
  FiatOnRampAggregator: () => import('./FiatOnRampAggregator').then(m => m.FiatOnRampAggregator),
  ReviewModal: () => import('./reminders/ReviewModal').then(m => m.ReviewModal),
} satisfies Screens;
