import { Pressable, StyleSheet, Text, View } from 'react-native';
import { settings } from 'app/buildSettings';
import { Picture } from 'app/components/UI/pictures/Picture';
import { showToast } from 'app/components/UI/sheets/Toast';
import { PersonPicture } from 'app/images/PersonPicture';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { useProfile } from './useProfile';

const AVATAR = 68;

/** The profile is kept as it came, so a field that cannot be drawn would break the tab at every start. */
const textOf = (field: unknown) =>
  typeof field === 'string' || typeof field === 'number' ? String(field) : '';

/** The user's community profile. */
export function ProfileRow({ onEdit }: { onEdit: () => void }) {
  const { colors } = useTheme();
  const profile = useProfile();
  const introduce = textOf(profile?.introduce);
  return (
    <Pressable
      testID="profile-row"
      accessibilityRole="button"
      onPress={profile ? onEdit : () => showToast('请登录')}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Picture
        source={textOf(profile?.image) || settings.defaultAvatarUrl}
        width={AVATAR}
        radius={AVATAR / 2}
        fallback={<PersonPicture size={AVATAR} />}
      />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[typography.title, { color: colors.text.default }]}>
          {textOf(profile?.userName) || '-'}
        </Text>
        {introduce ? (
          <Text numberOfLines={2} style={[typography.small, { color: colors.text.alternative }]}>
            {introduce}
          </Text>
        ) : null}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.l, marginBottom: space.s },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: space.xxs },
});
