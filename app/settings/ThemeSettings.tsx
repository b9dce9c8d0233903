import { useRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { PressableRow } from 'app/components/UI/buttons/PressableRow';
import { Icon } from 'app/components/UI/pictures/Icon';
import { SwipeDismissModal, type SwipeDismissModalHandle } from 'app/components/UI/sheets/SwipeDismissModal';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import { AppThemeKey, setAppTheme } from 'app/store/slices/user';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** The sheet that chooses the app's appearance. */
export function ThemeSettings() {
  const dispatch = useDispatch();
  const { colors } = useTheme();
  const appTheme = useSelector(({ user }: RootState) => user.appTheme);
  const sheet = useRef<SwipeDismissModalHandle>(null);
  const choose = (theme: AppThemeKey) => {
    dispatch(setAppTheme(theme));
    sheet.current?.dismissModal();
  };
  return (
    <SwipeDismissModal ref={sheet} testID="theme-settings">
      {Object.values(AppThemeKey).map(theme => (
        <PressableRow
          key={theme}
          accessibilityRole="radio"
          aria-checked={theme === appTheme}
          onPress={() => choose(theme)}
          style={[styles.row, { borderColor: colors.border.muted }]}
        >
          <Text style={[typography.body, { color: colors.text.default }]}>
            {strings(`app_settings.theme_${theme}`)}
          </Text>
          {theme === appTheme ? <Icon name="check-circle" size={30} color={colors.primary.default} /> : null}
        </PressableRow>
      ))}
    </SwipeDismissModal>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.xl,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
});
