import { createContext, useContext } from 'react';
import { useColorScheme, type TextStyle, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import type { RootState } from 'app/store/RootState';
import { fontFamilies } from './fontFamilies';
import { darkColors, lightColors, type ThemeColors } from './palettes';
import { typography, type Typography } from './scale';

export type { ThemeColors } from './palettes';

export interface ThemeValue {
  colors: ThemeColors;
  themeAppearance: 'light' | 'dark';
  typography: Typography;
}

export const colors = {
  black: '#24292E',
  blackTransparent: 'rgba(0, 0, 0, 0.5)',
  white: '#FFFFFF',
  whiteTransparent: 'rgba(255, 255, 255, 0.7)',
  yellow: '#FFD33D',
  transparent: 'transparent',
  shadow: '#6a737d',
} as const;

export const baseStyles = {
  flexGrow: { flex: 1 },
  flexStatic: { flex: 0 },
} satisfies Record<string, ViewStyle>;

export const fontStyles = {
  normal: { fontFamily: fontFamilies.regular, fontWeight: '400' },
  light: { fontFamily: fontFamilies.regular, fontWeight: '300' },
  thin: { fontFamily: fontFamilies.regular, fontWeight: '100' },
  bold: { fontFamily: fontFamilies.bold, fontWeight: '600' },
} satisfies Record<string, TextStyle>;

const lightTheme: ThemeValue = { colors: lightColors, themeAppearance: 'light', typography };
const darkTheme: ThemeValue = { colors: darkColors, themeAppearance: 'dark', typography };

/** What a component is drawn with where no theme is provided above it. */
export const mockTheme = lightTheme;

export const ThemeContext = createContext<ThemeValue | undefined>(undefined);

/** Only the user's own choice "dark" is dark: the phone's scheme decides nothing. */
export function getAssetFromTheme<T>(
  appTheme: string | undefined,
  _osScheme: string | null | undefined,
  lightAsset: T,
  darkAsset: T,
): T {
  return appTheme === 'dark' ? darkAsset : lightAsset;
}

const selectAppTheme = (state: RootState) => state.user?.appTheme;

/** For `ThemeProvider`, which hands the value to everything below it. */
export function useAppTheme(): ThemeValue {
  return getAssetFromTheme(useSelector(selectAppTheme), useColorScheme(), lightTheme, darkTheme);
}

export const useAppThemeFromContext = () => useContext(ThemeContext);

export const useTheme = () => useContext(ThemeContext) ?? mockTheme;

export function useAssetFromTheme<T>(lightAsset: T, darkAsset: T): T {
  return getAssetFromTheme(useSelector(selectAppTheme), useColorScheme(), lightAsset, darkAsset);
}
