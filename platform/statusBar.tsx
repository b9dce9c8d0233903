import type { ReactNode } from 'react';
import { StatusBar } from 'react-native';

/** The system status bar, with light icons on a dark screen. */
export const AppStatusBar = ({ dark }: { dark: boolean }): ReactNode => (
  <StatusBar animated barStyle={dark ? 'light-content' : 'dark-content'} />
);
