import { createContext, type RefObject } from 'react';

interface SideDrawerHandle {
  showDrawer(): void;
  dismissDrawer(): void;
}

export type DrawerReference = RefObject<SideDrawerHandle | null> | null;

/** The side drawer that surrounds a screen; none outside the tabs and the wallet's stack. */
export const DrawerContext = createContext<{ drawerRef: DrawerReference }>({ drawerRef: null });
