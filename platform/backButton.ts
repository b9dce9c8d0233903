import { BackHandler } from 'react-native';
import { phoneModule } from './phoneModule';

/** The handler that was added last is asked first; one that gives true has dealt with the press. */
export function onBackButton(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

/** Leaves the app running behind the home screen. */
export const sendToBackground = (): void => phoneModule?.moveToBack();
