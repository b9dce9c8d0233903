import { TextField } from 'app/components/UI/inputs/TextField';
import { Icon } from 'app/components/UI/pictures/Icon';
import type { IconName } from 'app/components/UI/pictures/iconNames';
import { useTheme } from 'app/theme/theme';

/** A field behind a small icon. It keeps what is typed to itself. */
export function IconTextInput({
  icon,
  placeholder,
  width,
}: {
  icon: IconName;
  placeholder: string;
  width: number;
}) {
  const { colors } = useTheme();
  return (
    <TextField
      aria-label={placeholder}
      placeholder={placeholder}
      left={<Icon name={icon} size={20} color={colors.icon.alternative} />}
      containerStyle={{ width }}
      style={{ fontSize: 14 }}
    />
  );
}
