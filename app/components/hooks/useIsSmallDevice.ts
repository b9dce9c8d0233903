import { useWindowDimensions } from 'react-native';

/** Whether the screen is so low that crowded layouts have to close ranks. */
export const useIsSmallDevice = (): boolean => useWindowDimensions().height < 600;
