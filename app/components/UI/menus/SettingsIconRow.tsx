import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { typography } from 'app/theme/scale';
import { baseStyles, useTheme } from 'app/theme/theme';
import { MenuRow } from './MenuRow';

interface SettingsIconRowProps {
  text: string;
  /** A picture of 22 by 22. */
  icon: ReactNode;
  onClickCallback?: () => void;
}

/** A row of a menu: its name on the left, its sign on the right. */
export function SettingsIconRow({ text, icon, onClickCallback }: SettingsIconRowProps) {
  const { colors } = useTheme();
  return (
    <MenuRow onPress={() => onClickCallback?.()}>
      <Text
        numberOfLines={1}
        style={[typography.bodyBold, baseStyles.flexGrow, { color: colors.text.default }]}
      >
        {text.trim()}
      </Text>
      {icon}
    </MenuRow>
  );
}
