import { importPrivateKey } from 'app/access/importing/importPrivateKey';
import { openScannedLink } from 'app/access/scanner/openScannedLink';
import type { QrScanResult } from 'app/access/scanner/QrScanResult';
import { strings } from 'app/i18n/strings';
import type { Navigation } from 'app/navigation/routeTypes';
import { alert } from 'platform/alert';

async function importScannedKey(privateKey: string, navigation: Navigation) {
  try {
    await importPrivateKey(privateKey);
    navigation.navigate('ImportPrivateKeyView', { screen: 'ImportPrivateKeySuccess' });
  } catch {
    alert(strings('import_private_key.error_title'), strings('import_private_key.error_message'));
  }
}

function takeScan(result: QrScanResult, text: string, navigation: Navigation) {
  if (typeof result === 'object' && 'private_key' in result) {
    alert(
      strings('wallet.private_key_detected'),
      strings('wallet.do_you_want_to_import_this_account'),
      [
        { text: strings('wallet.cancel'), style: 'cancel' },
        { text: strings('wallet.yes'), onPress: () => void importScannedKey(result.private_key, navigation) },
      ],
      { cancelable: false },
    );
  } else if (typeof result === 'object' && 'seed' in result) {
    alert(strings('wallet.error'), strings('wallet.logout_to_import_seed'));
  } else {
    openScannedLink(text);
  }
}

/** Opens the camera. A key is imported after a question, a phrase is turned away, and all else is taken for a link. */
export function scanFromWallet(navigation: Navigation): void {
  navigation.navigate('QRScanner', {
    onScanSuccess: (result, text = '') => takeScan(result, text, navigation),
  });
}
