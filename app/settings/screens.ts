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
  GeneralSettings: () => import('./general/GeneralSettings').then(m => m.GeneralSettings),
  AdvancedSettings: () => import('./advanced/AdvancedSettings').then(m => m.AdvancedSettings),
  SecuritySettings: () => import('./security/SecuritySettings').then(m => m.SecuritySettings),
  ExperimentalSettings: () => import('./ExperimentalSettings').then(m => m.ExperimentalSettings),
  ThemeSettings: () => import('./ThemeSettings').then(m => m.ThemeSettings),
  CompanySettings: () => import('./CompanySettings').then(m => m.CompanySettings),
  NetworksSettings: () => import('./networks/NetworksSettings').then(m => m.NetworksSettings),
  NetworkSettings: () => import('./networks/NetworkSettings').then(m => m.NetworkSettings),
  ContactsSettings: () => import('./contacts/ContactsSettings').then(m => m.ContactsSettings),
  ContactForm: () => import('./contacts/ContactForm').then(m => m.ContactForm),
  GuidedTour: () => import('./tour/TourPreview').then(m => m.TourPreview),
  WhatsNewModal: () => import('./whatsNew/WhatsNewPreview').then(m => m.WhatsNewPreview),
} satisfies Screens;
