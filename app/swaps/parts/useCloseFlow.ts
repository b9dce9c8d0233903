import { useEffect, useState } from 'react';
import { popParent } from 'app/components/UI/headers/headerControls';
import type { ScreenNavigation } from 'app/navigation/routeTypes';

/** Returns a function that closes both swap screens. It waits while the lock screen or a web page covers them. */
export function useCloseFlow(navigation: ScreenNavigation): () => void {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    if (!isOver) return undefined;
    const close = () => void (navigation.canGoBack() && popParent(navigation));
    return navigation.isFocused() ? close() : navigation.addListener('focus', close);
  }, [isOver, navigation]);
  return () => setOver(true);
}
