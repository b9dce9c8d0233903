import { useEffect } from 'react';
import { afterInteractions } from 'app/navigation/afterInteractions';
import { PreventScreenshot } from '../PreventScreenshot';

let guarded = 0;

/** No screenshots until the last screen that asks for this has gone. */
export function useScreenshotGuard(): void {
  useEffect(() => {
    guarded++;
    afterInteractions(() => void PreventScreenshot.forbid());
    return () => {
      guarded--;
      afterInteractions(() => void (guarded || PreventScreenshot.allow()));
    };
  }, []);
}
