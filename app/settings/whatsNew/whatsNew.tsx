import type { ReactNode } from 'react';
import { BackupPicture } from 'app/images/BackupPicture';
import type { Navigation } from 'app/navigation/routeTypes';

export interface Feature {
  /** These three are keys of texts. */
  title: string;
  text: string;
  buttonText: string;
  buttonPress?: (given: { navigation: Navigation }) => void;
  image: ReactNode;
}

interface Announcement {
  /** Not for those who have just installed the app. */
  onlyUpdates: boolean;
  /** With `onlyUpdates`: only for those who come from a version below this. */
  maxLastAppVersion: string;
  /** The version that brings the features. */
  minAppVersion: string;
  features: Feature[];
}

export const whatsNew: Announcement[] = [
  {
    onlyUpdates: true,
    maxLastAppVersion: '1.0.7',
    minAppVersion: '1.0.7',
    features: [
      {
        title: 'whats_new.feature_security_settings_title',
        text: 'whats_new.feature_security_settings_text',
        buttonText: 'whats_new.feature_security_settings_button',
        buttonPress: ({ navigation }) =>
          navigation.navigate('SettingsView', {
            screen: 'SettingsFlow',
            params: { screen: 'SecuritySettings' },
          }),
        image: <BackupPicture width={112} height={112} />,
      },
    ],
  },
];
