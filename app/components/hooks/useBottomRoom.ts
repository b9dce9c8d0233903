import { createContext, useContext } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/** The height of the bar that lies over the lower edge of the pages inside it. */
export const TabBarRoom = createContext<number | undefined>(undefined);

/** How much of a page's lower edge is covered: by the tab bar, or by the phone's own bar. */
export function useBottomRoom(): number {
  const insets = useContext(SafeAreaInsetsContext);
  return useContext(TabBarRoom) ?? insets?.bottom ?? 0;
}
