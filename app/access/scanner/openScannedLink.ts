import { AppDefaults } from 'app/engine/AppDefaults';
import { openLink } from 'app/navigation/openLink';

/** Opens a scanned link, once the scanner has gone. */
export const openScannedLink = (link: string): void =>
  void setTimeout(() => openLink(link, { origin: AppDefaults.DEEPLINKS.ORIGIN_QR_CODE }), 500);
