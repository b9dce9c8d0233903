/*
 * Fills its parent with a picture, a heading and a general message, followed by two optional
 * parts: the reason and a button that leads home. It holds no state and does not retry; the parent
 * decides when it appears and when it goes.
 */
import { StyleSheet, Text, View } from 'react-native';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { strings } from 'app/i18n/strings';
import { HeronPicture } from 'app/images/HeronPicture';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface Props {
  /**
   * A missing or an empty description drops the whole line, so the label for the reason never
   * stands alone before a colon.
   */
  error: { description?: string };
  /** Left out where there is no home page to go to. */
  returnHome?(): void;
}

/** Covers a page that could not be loaded. */
export function PageLoadErrorView({ error, returnHome }: Props) {
  const { colors } = useTheme();
  return (
    <View testID="page-load-error" style={[styles.view, { backgroundColor: colors.background.default }]}>
      <HeronPicture size={110} />
      <Text role="heading" style={[typography.heading, styles.centred, { color: colors.text.default }]}>
        {strings('webview_error.title')}
      </Text>
      <Text style={[typography.small, styles.centred, { color: colors.text.alternative }]}>
        {strings('webview_error.message')}
      </Text>
      {error.description ? (
        <Text style={[typography.caption, styles.centred, { color: colors.text.muted }]}>
          {`${strings('webview_error.reason')}: ${error.description}`}
        </Text>
      ) : null}
      {returnHome ? (
        <ThemedButton type="confirm" onPress={returnHome} containerStyle={styles.button}>
          {strings('webview_error.return_home')}
        </ThemedButton>
      ) : null}
    </View>
  );
}

/**
 * `absoluteFill` pins the view to the edges of its parent and takes it out of the layout flow, so
 * it lies over its siblings without moving them.
 */
const styles = StyleSheet.create({
  view: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    padding: space.xl,
  },
  centred: { textAlign: 'center' },
  button: { marginTop: space.m, paddingHorizontal: space.xxl },
});
