import { useWindowDimensions } from 'react-native';

/** Whether the screen is so short that layouts must be compact. */
export const useIsSmallDevice = (): boolean => useWindowDimensions().height < 600;
