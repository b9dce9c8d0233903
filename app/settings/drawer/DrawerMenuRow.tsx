import { StyleSheet, Text } from 'react-native';
import { useSelector } from 'react-redux';
import { track } from 'app/analytics/track';
import { MenuRow } from 'app/components/UI/menus/MenuRow';
import { WarningBadge } from 'app/components/UI/menus/WarningBadge';
import { Icon } from 'app/components/UI/pictures/Icon';
import { MenuPicture } from 'app/images/MenuPicture';
import { getCurrentRoute } from 'app/store/slices/navigation';
import { radius, space, typography } from 'app/theme/scale';
import { colors as fixed, useTheme } from 'app/theme/theme';
import type { DrawerMenuEntry } from './useDrawerMenu';

export function DrawerMenuRow({ name, icon, action, event, routeNames, warning }: DrawerMenuEntry) {
  const { colors } = useTheme();
  const currentRoute = useSelector(getCurrentRoute);
  const isSelected = !!routeNames?.includes(currentRoute);
  const ink = isSelected ? colors.primary.default : colors.icon.alternative;
  return (
    <MenuRow
      accessibilityState={{ selected: isSelected }}
      onPress={() => {
        action();
        if (event) track(event);
      }}
      style={[styles.row, { backgroundColor: isSelected ? colors.primary.muted : fixed.transparent }]}
    >
      {icon === 'wallet' ? (
        <MenuPicture name={icon} size={24} color={ink} />
      ) : (
        <Icon name={icon} color={ink} />
      )}
      <Text
        numberOfLines={1}
        style={[
          isSelected ? typography.bodyBold : typography.body,
          styles.name,
          { color: isSelected ? colors.primary.alternative : colors.text.default },
        ]}
      >
        {name}
      </Text>
      {warning ? (
        <WarningBadge isWarning isNotification>
          <Text style={[typography.caption, { color: colors.error.alternative }]}>{warning}</Text>
        </WarningBadge>
      ) : null}
    </MenuRow>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 48, paddingHorizontal: space.m, borderRadius: radius.m, overflow: 'hidden' },
  name: { flexShrink: 1, fontSize: 15 },
});
