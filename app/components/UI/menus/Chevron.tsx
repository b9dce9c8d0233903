import { useTheme } from 'app/theme/theme';
import { Icon } from '../pictures/Icon';

/** Closes a row that leads further. */
export function Chevron() {
  const { colors } = useTheme();
  return <Icon name="chevron-right" size={22} color={colors.icon.muted} />;
}
