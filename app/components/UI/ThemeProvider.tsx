import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeContext, useAppTheme } from 'app/theme/theme';
import { AppStatusBar } from 'platform/statusBar';
import { prepareDrawing } from './pictures/prepareDrawing';
import { ActionSheetHost } from './sheets/ActionSheet';
import { ToastHost } from './sheets/Toast';

prepareDrawing();

/**
 * Mounted once in the app root, inside the store. Provides the theme, toasts and action sheets, and styles the status
 * bar.
 */
export function ThemeProvider({ children }: { children: ReactNode }) {
  const theme = useAppTheme();
  return (
    <ThemeContext.Provider value={theme}>
      <AppStatusBar dark={theme.themeAppearance === 'dark'} />
      <View style={[styles.screen, { backgroundColor: theme.colors.background.default }]}>{children}</View>
      <ActionSheetHost />
      <ToastHost />
    </ThemeContext.Provider>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
