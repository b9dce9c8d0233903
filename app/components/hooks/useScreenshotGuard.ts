import { useEffect } from 'react';
import { afterInteractions } from 'app/navigation/afterInteractions';
import { guardScreenshots } from '../guardScreenshots';

/** No screenshots while this screen is there, nor while it slides away. */
export function useScreenshotGuard(): void {
  useEffect(() => {
    const guard = guardScreenshots();
    return () => void afterInteractions(() => guard.release());
  }, []);
}
