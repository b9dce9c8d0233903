/*
 * A banner with a button laid over its lower edge. It keeps no state: the caller passes action
 * while the acknowledgement is due and leaves it out afterwards, which removes the button and its
 * padding but keeps the warning and the way to its explanation.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AlertBanner, AlertType } from 'app/components/UI/status/AlertBanner';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { InfoButton } from 'app/fees/controls/InfoButton';
import { radius, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface AcknowledgeAlertProps {
  type: AlertType;
  title: string;
  /** The button's text; none once it has been pressed. */
  action?: string;
  onPress: () => void;
  onInfoPress: () => void;
  children: ReactNode;
  testID?: string;
}

/**
 * Half of this, 16, is the negative margin that draws the button up over the banner. The banner's
 * bottom padding is the same 16 plus space.s, so the texts stay clear of the button.
 */
const BUTTON = 32;

/** A warning that the user has to acknowledge, with a way to its explanation. */
export function AcknowledgeAlert({ type, title, action, children, testID, ...on }: AcknowledgeAlertProps) {
  const { colors } = useTheme();
  // Colours both the info button and the action; a type other than Error gets the warning colours.
  const tone = type === AlertType.Error ? colors.error : colors.warning;
  return (
    <View testID={testID}>
      <AlertBanner type={type} accessibilityRole="alert" style={!!action && styles.aboveButton}>
        {() => (
          <>
            <View style={styles.texts}>
              <ThemedText bold>{title}</ThemedText>
              {children}
            </View>
            <View>
              <InfoButton about={title} color={tone.default} onPress={on.onInfoPress} />
            </View>
          </>
        )}
      </AlertBanner>
      {action ? (
        <Pressable
          accessibilityRole="button"
          hitSlop={space.s}
          onPress={on.onPress}
          style={[styles.button, { backgroundColor: tone.default }]}
        >
          <ThemedText small bold style={{ color: tone.inverse }}>
            {action}
          </ThemedText>
        </Pressable>
      ) : null}
    </View>
  );
}

/**
 * On the web, minWidth 0 lets the texts shrink below their natural width and wrap, instead of
 * pushing the info button out.
 */
const styles = StyleSheet.create({
  aboveButton: { paddingBottom: BUTTON / 2 + space.s },
  texts: { flex: 1, minWidth: 0 },
  button: {
    alignSelf: 'center',
    justifyContent: 'center',
    minHeight: BUTTON,
    marginTop: -BUTTON / 2,
    paddingHorizontal: space.xl,
    borderRadius: radius.pill,
  },
});
