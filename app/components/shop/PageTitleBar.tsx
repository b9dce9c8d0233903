import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { strings } from 'app/i18n/strings';
import { space, typography } from 'app/theme/scale';
import { colors } from 'app/theme/theme';
import { IconButton } from '../UI/buttons/IconButton';

export interface PageTitleBarProps {
  title?: string;
  showBackBtn?: boolean;
  navigation?: { goBack(): void };
  /** Controls at its right end. */
  trailing?: ReactNode;
}

/** The bar at the top of the marketplace's pages, in its colour whatever the theme. */
export function PageTitleBar({ title, showBackBtn = false, navigation, trailing }: PageTitleBarProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.ground, { paddingTop: top }]}>
      <View style={styles.bar}>
        {title ? (
          <Text
            accessibilityRole="header"
            numberOfLines={2}
            style={[styles.title, showBackBtn && styles.besideButton]}
          >
            {title}
          </Text>
        ) : null}
        {showBackBtn ? (
          <IconButton
            name="chevron-back"
            color={colors.white}
            label={strings('navigation.back')}
            onPress={() => navigation?.goBack()}
            style={styles.back}
          />
        ) : null}
        <View style={styles.trailing}>{trailing}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: '#01a2ae' },
  bar: { minHeight: 45, justifyContent: 'center' },
  title: {
    ...typography.bodyBold,
    lineHeight: 20,
    paddingVertical: 6,
    color: colors.white,
    textAlign: 'center',
  },
  besideButton: { marginHorizontal: 65 },
  back: { position: 'absolute', left: space.xs },
  trailing: { position: 'absolute', right: space.xs, flexDirection: 'row' },
});
