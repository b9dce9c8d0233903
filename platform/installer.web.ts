import type { AppPackage } from './installer';
import { openUrl } from './links.web';

export type { AppPackage };

/** Opens the page or file of the new version. */
export const installUpdate = ({ url }: AppPackage): Promise<void> => openUrl(url);
