import type { ComponentType } from 'react';

/** Loads a screen when it is first opened. */
export type ScreenLoader = () => Promise<ComponentType<any>>;

/** What a feature folder offers to the navigators: its screens by name. */
export type Screens = Record<string, ScreenLoader>;
