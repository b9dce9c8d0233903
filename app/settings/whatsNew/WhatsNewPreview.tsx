import type { ScreenProps } from 'app/navigation/routeTypes';
import { WhatsNewModal } from './WhatsNewModal';

/** For developers: hosts the news, which no screen of the app does. They show once the wallet is opened above it. */
export const WhatsNewPreview = ({ navigation }: ScreenProps) => (
  <WhatsNewModal enabled navigation={navigation} />
);
