import { LogBox } from 'react-native';

/** The overlay for developers leaves out each warning that holds one of the texts. */
export const ignoreWarnings = (texts: string[]): void => LogBox.ignoreLogs(texts);
