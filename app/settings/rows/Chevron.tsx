import { Icon } from 'app/components/UI/Icon';
import { useTheme } from 'app/components/UI/theme';

/** Closes a row that leads further. */
export function Chevron() {
  const { colors } = useTheme();
  return <Icon name="chevron-right" size={22} color={colors.icon.muted} />;
}
