import { View } from 'react-native';
import { useTheme } from 'app/components/UI/theme';

export interface DrawerPanelProps {
  /** Of the main-stack screen that holds the drawer. */
  navigation: any;
  onCloseDrawer: () => void;
}

/** The content of the side drawer. */
export function DrawerPanel(_props: DrawerPanelProps) {
  const { colors } = useTheme();
  return (
    <View
      testID="drawer-screen"
      style={{ width: 315, flex: 1, backgroundColor: colors.background.default }}
    />
  );
}
