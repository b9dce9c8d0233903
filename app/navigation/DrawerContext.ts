import { createContext, type RefObject } from 'react';

interface SideDrawerHandle {
  showDrawer(): void;
  dismissDrawer(): void;
}

/** The side drawer that surrounds a screen; none outside the tabs and the wallet's stack. */
export const DrawerContext = createContext<{ drawerRef: RefObject<SideDrawerHandle | null> | null }>({
  drawerRef: null,
});
