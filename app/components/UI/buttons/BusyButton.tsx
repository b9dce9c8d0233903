import { useTheme } from 'app/theme/theme';
import { Spinner } from '../status/Spinner';
import { ThemedButton, type ThemedButtonProps } from './ThemedButton';

/** A filled button with a spinner in place of its label while its work is being done. */
export function BusyButton({ busy, label, ...button }: ThemedButtonProps & { busy: boolean; label: string }) {
  const { colors } = useTheme();
  return (
    <ThemedButton {...button} accessibilityLabel={label} accessibilityState={{ busy }}>
      {busy ? <Spinner size="small" color={colors.primary.inverse} /> : label}
    </ThemedButton>
  );
}
