/*
 * Shows a hardware error as a pressable alert, with a polite live region so that screen readers
 * needn't interrupt speech.
 */
import { AlertBanner, AlertType } from 'app/components/UI/status/AlertBanner';

/** Draws nothing without a text. */
export function ErrorBanner({ text, onPress }: { text: string; onPress: () => void }) {
  if (!text) return null;
  return (
    <AlertBanner
      testID="hardware-error"
      type={AlertType.Error}
      accessibilityLiveRegion="polite"
      onPress={onPress}
    >
      {text}
    </AlertBanner>
  );
}
