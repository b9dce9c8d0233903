import { strings } from 'app/i18n/strings';
import { settings } from 'app/settings';
import { openWebPage } from 'app/shell/navigation/navigation';

export const openSupport = (): void =>
  openWebPage(`${settings.makerUrl}/support`, strings('drawer.tavrin_support'));
