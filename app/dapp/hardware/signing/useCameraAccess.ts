import { useEffect, useState } from 'react';
import { askForCamera } from 'app/components/askForCamera';
import { AppLogger } from 'app/engine/AppLogger';
import { onAppState } from 'platform/appState';
import { hasPermission } from 'platform/permissions';

/**
 * Whether the camera may be used; nothing until that is known. It asks the user once, and looks again whenever they
 * come back, which may be from the system's settings.
 */
export function useCameraAccess(): boolean | undefined {
  const [isAllowed, setAllowed] = useState<boolean>();
  useEffect(() => {
    hasPermission('camera')
      .then(has => has || askForCamera())
      .then(setAllowed, AppLogger.error);
    return onAppState(state => {
      if (state === 'active') hasPermission('camera').then(setAllowed, AppLogger.error);
    });
  }, []);
  return isAllowed;
}
