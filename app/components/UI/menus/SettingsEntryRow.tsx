/*
 * Builds on `MenuRow`, which brings the press handling and the background, and fills it with a
 * title, a description and a closing chevron. When asked, a warning badge joins the column of
 * texts below the description.
 */
import { StyleSheet, Text, View } from 'react-native';
import { strings } from 'app/i18n/strings';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { Chevron } from './Chevron';
import { MenuRow } from './MenuRow';
import { WarningBadge } from './WarningBadge';

interface SettingsEntryRowProps {
  title: string;
  description: string;
  /** Says that the wallet is unprotected. */
  warning?: boolean;
  noBorder?: boolean;
  onPress?: () => void;
}

/** A row of a menu that explains where it leads. */
export function SettingsEntryRow({ title, description, warning, noBorder, onPress }: SettingsEntryRowProps) {
  const { colors } = useTheme();
  // A hairline is the thinnest line that the device can draw. With `noBorder` the row gets `false`
  // as its style, which React Native skips.
  const border = { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colors.border.muted };
  return (
    <MenuRow onPress={onPress} style={!noBorder && border}>
      <View style={styles.texts}>
        <Text style={[typography.bodyBold, { color: colors.text.default }]}>{title}</Text>
        <Text style={[typography.small, { color: colors.text.alternative }]}>{description}</Text>
        {warning ? (
          <WarningBadge isWarning isNotification style={styles.warning}>
            <Text style={[typography.caption, { color: colors.error.alternative }]}>
              {strings('drawer.settings_warning')}
            </Text>
          </WarningBadge>
        ) : null}
      </View>
      <Chevron />
    </MenuRow>
  );
}

/**
 * `flex: 1` lets the texts take all the width that the chevron leaves, so long descriptions wrap
 * instead of pushing it out. The badge's inline form packs its content to the right; `warning` is
 * applied after that and brings it back to the left.
 */
const styles = StyleSheet.create({
  texts: { flex: 1, gap: space.xxs, paddingVertical: space.m },
  warning: { justifyContent: 'flex-start', marginTop: space.xs },
});
