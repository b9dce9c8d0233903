import { Vibration } from 'react-native';

/** A length in milliseconds, or turns of pause and vibration. Nothing happens where there is no motor. */
export const vibrate = (pattern: number | number[] = 100): void => Vibration.vibrate(pattern);
