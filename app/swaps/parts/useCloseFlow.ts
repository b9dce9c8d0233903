import { useEffect, useState } from 'react';
import { popParent } from 'app/components/UI/headers/headerControls';
import type { ScreenNavigation } from 'app/navigation/routeTypes';

/** Gives the way to close both screens of swapping. While the lock or a web page covers the screen, the closing waits. */
export function useCloseFlow(navigation: ScreenNavigation): () => void {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    if (!isOver) return undefined;
    const close = () => void (navigation.canGoBack() && popParent(navigation));
    return navigation.isFocused() ? close() : navigation.addListener('focus', close);
  }, [isOver, navigation]);
  return () => setOver(true);
}
