import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTheme } from 'app/theme/theme';
import { Icon } from '../pictures/Icon';
import { AlertBanner, AlertType } from './AlertBanner';

interface WarningNoticeProps {
  warningMessage?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** One warning with its icon. */
export function WarningNotice({ warningMessage, style }: WarningNoticeProps) {
  const { colors } = useTheme();
  return (
    <AlertBanner
      type={AlertType.Warning}
      style={style}
      renderIcon={() => <Icon name="alert-circle" size={18} color={colors.warning.default} />}
    >
      {warningMessage}
    </AlertBanner>
  );
}
