import { IconButton } from 'app/components/UI/buttons/IconButton';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** Ends the row of a contract's address, without making it higher. */
export function CopyAddressButton({ onPress }: { onPress: () => void }) {
  return (
    <IconButton
      name="copy"
      size={16}
      testID="copy-contract-address"
      label={strings('wallet.copy_address')}
      color={useTheme().colors.primary.default}
      onPress={onPress}
      style={{ margin: -space.m }}
    />
  );
}
