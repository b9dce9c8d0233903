import type { LocaleCatalogue } from '../../LocaleCatalogue';
import type { enCatalogue } from '../en';

const pick = <T extends object, K extends keyof T>(texts: T, ...names: K[]) =>
  Object.fromEntries(names.map(name => [name, texts[name]])) as Pick<T, K>;

/**
 * English texts under a separate locale code, for the wallet only; marketplace texts fall back to Japanese. The English
 * catalogue is passed in, because an import shared by two lazy modules would move into the common chunk.
 */
export function ugCatalogue(english: typeof enCatalogue): LocaleCatalogue {
  const { borvik, mechanism, shequ, lang0801, ...wallet } = english;
  const { kelda } = english;
  return {
    ...wallet,
    tabbar: pick(
      wallet.tabbar,
      'Wallet',
      'Swap',
      'Explorer',
      'Nfts',
      'Transactions',
      'Mint',
      'GameFi',
      'Dapp',
      'Settings',
    ),
    kelda: {
      lang: 'ug',
      feedback: kelda.feedback,
      chat: kelda.chat,
      settings: pick(
        kelda.settings,
        'notification',
        'settings_feedback',
        'import_account',
        'switch_account',
        'account_wallet',
        'about',
      ),
      profile: kelda.profile,
      wallet: pick(
        kelda.wallet,
        'connect_wallet',
        'disconnect_wallet',
        'sign_exception',
        'backup_title_safely_backup',
        'backup_tip_safely_backup_1',
        'backup_tip_safely_backup_2',
        'next',
        'backup',
        'sign_connect',
        'wallet',
      ),
      notification: kelda.notification,
    },
    login: { ...wallet.login, invalid_password: 'Invalid password' },
    app_settings: { ...wallet.app_settings, invalid_password: 'Invalid password' },
  };
}
