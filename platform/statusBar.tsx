import type { ReactNode } from 'react';
import { StatusBar } from 'react-native';

/** The phone's own bar at the top: its signs are light on a dark screen. */
export const AppStatusBar = ({ dark }: { dark: boolean }): ReactNode => (
  <StatusBar animated barStyle={dark ? 'light-content' : 'dark-content'} />
);
