import { createContext, useContext, useEffect, type RefObject } from 'react';

export const SheetBackContext = createContext<RefObject<(() => void) | undefined>>({ current: undefined });

/** While `onBack` is given, the back button calls it and leaves the request open: for the inner pages of a sheet. */
export function useSheetBack(onBack: (() => void) | undefined): void {
  const handler = useContext(SheetBackContext);
  useEffect(() => {
    if (!onBack) return undefined;
    handler.current = onBack;
    return () => {
      handler.current = undefined;
    };
  }, [handler, onBack]);
}
