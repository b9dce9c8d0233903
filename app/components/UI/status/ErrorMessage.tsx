/*
 * Puts a message into an alert banner, with an optional link below it to continue. It passes the
 * banner a function as its child, so that text and link can stand in a column.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { strings } from 'app/i18n/strings';
import { ThemedText } from '../text/ThemedText';
import { AlertBanner, AlertType } from './AlertBanner';

interface ErrorMessageProps {
  /**
   * The banner is drawn even when this is empty, so the parent decides when to mount it.
   */
  errorMessage?: ReactNode;
  /** Offers to go on all the same. */
  errorContinue?: boolean;
  /**
   * Can be reached only while `errorContinue` is true, since the link is not drawn otherwise.
   */
  onContinue?: () => void;
  isOnlyWarning?: boolean;
}

/** What is wrong with an entry. */
export function ErrorMessage({
  errorMessage,
  errorContinue = false,
  onContinue,
  isOnlyWarning = false,
}: ErrorMessageProps) {
  return (
    <AlertBanner
      type={isOnlyWarning ? AlertType.Info : AlertType.Error}
      testID="error-message-warning"
      accessibilityLiveRegion="polite"
    >
      {textStyle => (
        <View style={styles.content}>
          <ThemedText small style={[textStyle, styles.message]}>
            {errorMessage}
          </ThemedText>
          {errorContinue ? (
            <Pressable accessibilityRole="button" hitSlop={12} onPress={onContinue} style={styles.link}>
              <ThemedText small link centered bold>
                {strings('transaction.continueError')}
              </ThemedText>
            </Pressable>
          ) : null}
        </View>
      )}
    </AlertBanner>
  );
}

/**
 * `flex: 0` undoes the `flex: 1` of the banner's text style, which was meant for a row and would
 * act on the height here.
 */
const styles = StyleSheet.create({
  content: { flex: 1 },
  message: { flex: 0, fontSize: 12 },
  link: { paddingVertical: 6 },
});
