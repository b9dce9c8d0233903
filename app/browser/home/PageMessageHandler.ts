import { setLocale } from 'app/i18n/strings';
import { openWebPage } from 'app/navigation/navigation';
import type { Navigation } from 'app/navigation/routeTypes';
import { AUTH_TOKEN } from 'app/service/readAccessTokenHeader';
import { toggleReceiveModal } from 'app/store/slices/modals';
import { store } from 'app/store/store';
import { scanFromWallet } from 'app/wallet/home/scanFromWallet';
import { keyValueStore } from 'platform/storage';

export interface PageEventMessage {
  type: unknown;
  payload?: Record<string, unknown> | null;
}

const asText = (value: unknown) => (typeof value === 'string' ? value : '');

/** Does what the marketplace's own pages ask of the app. The page is told nothing. */
export const PageMessageHandler = {
  async onMessage({ type, payload }: PageEventMessage, navigation: Navigation): Promise<void> {
    switch (type) {
      case 'KELDA_OPEN_MESSAGE':
        return navigation.navigate('BorvikStack', { screen: 'ViewMessage' });
      case 'KELDA_OPEN_SETTINGS':
        return navigation.navigate('KeldaStack', { screen: 'KeldaSettings' });
      case 'KELDA_OPEN_SIMPLE_WEBVIEW':
        return openWebPage(asText(payload?.url), asText(payload?.title));
      case 'KELDA_WEB_SIGN_LOGIN': {
        const token = asText(payload?.signatureBody);
        // Only printable ASCII is accepted: the token is sent in a header, where a line break would make every request
        // fail.
        if (/^[ -~]+$/.test(token)) await keyValueStore.setItem(AUTH_TOKEN, token);
        return;
      }
      case 'KELDA_OPEN_MY_QRCODE':
        if (!store.getState().modals.receiveModalVisible) store.dispatch(toggleReceiveModal());
        return;
      case 'KELDA_SWITCH_LANGUAGE':
        void setLocale(asText(payload?.language) || 'en');
        return navigation.navigate('Home');
      case 'KELDA_WEB_SCAN_CODE':
        return scanFromWallet(navigation);
    }
  },
};
