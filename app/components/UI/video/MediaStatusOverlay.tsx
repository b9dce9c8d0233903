import { StyleSheet, Text, View } from 'react-native';
import { strings } from 'app/i18n/strings';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { IconButton } from '../buttons/IconButton';
import { Icon } from '../pictures/Icon';
import { Spinner } from '../status/Spinner';

interface MediaStatusOverlayProps {
  /** The video cannot be played. */
  error?: boolean;
  onClose?: () => void;
}

/** Over a video that is not there yet, or never will be. */
export function MediaStatusOverlay({ error, onClose }: MediaStatusOverlayProps) {
  const { colors } = useTheme();
  return (
    <View style={[styles.card, { backgroundColor: colors.background.default }]}>
      {error ? <Icon name="video-off" size={40} color={colors.icon.alternative} /> : <Spinner size="large" />}
      <Text accessibilityLiveRegion="polite" style={[typography.small, { color: colors.text.default }]}>
        {strings(error ? 'media_player.not_found' : 'media_player.loading')}
      </Text>
      <IconButton name="close" label={strings('navigation.close')} onPress={onClose} style={styles.close} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    borderRadius: radius.m,
  },
  close: { position: 'absolute', top: 0, right: 0 },
});
