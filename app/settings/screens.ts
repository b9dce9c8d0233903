import type { Screens } from 'app/navigation/routeTypes';

declare module 'app/navigation/routeTypes' {
  interface RouteParams {
    ExperimentalSettings: { isFullScreenModal?: boolean } | undefined;
    SecuritySettings: { scrollToBottom?: boolean } | undefined;
    NetworkSettings: { network?: string } | undefined;
    ContactForm: { mode?: 'add' | 'edit'; address?: string } | undefined;
  }
}

export const settingsScreens = {
  Settings: () => import('./Settings').then(m => m.Settings),
  NetworksSettings: () => import('./networks/NetworksSettings').then(m => m.NetworksSettings),
  NetworkSettings: () => import('./networks/NetworkSettings').then(m => m.NetworkSettings),
  ContactsSettings: () => import('./contacts/ContactsSettings').then(m => m.ContactsSettings),
  ContactForm: () => import('./contacts/ContactForm').then(m => m.ContactForm),
} satisfies Screens;
