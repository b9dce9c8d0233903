import { settings } from 'app/buildSettings';
import { strings } from 'app/i18n/strings';
import { openWebPage } from './navigation';

export const openSupport = (): void =>
  openWebPage(`${settings.makerUrl}/support`, strings('drawer.tavrin_support'));
