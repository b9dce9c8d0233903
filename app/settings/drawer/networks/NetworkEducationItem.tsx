import { StyleSheet, Text, View } from 'react-native';
import { Sentence } from 'app/components/UI/text/Sentence';
import { TextLink } from 'app/components/UI/text/TextLink';
import { AppLogger } from 'app/engine/AppLogger';
import { MAINNET } from 'app/engine/networks';
import { strings } from 'app/i18n/strings';
import { navigate } from 'app/navigation/navigation';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { openUrl } from 'platform/links';

interface NetworkEducationItemProps {
  number: number;
  description: string;
  /** A link after the description: to the article on bridges for item 2, else to adding tokens. */
  clickableText?: string;
  /** Called before another screen opens. */
  onClose?: () => void;
  isMainnetTokenDetectionEnabled?: boolean;
  /** The provider's type. On the main network without token detection, a link to that setting comes first. */
  network?: string;
}

const text = (key: string) => strings(`network_information.${key}`);

/** One thing to keep in mind about a network. */
export function NetworkEducationItem({
  number,
  description,
  clickableText,
  onClose,
  isMainnetTokenDetectionEnabled,
  network,
}: NetworkEducationItemProps) {
  const { colors } = useTheme();
  const canDetect = network === MAINNET && !isMainnetTokenDetectionEnabled;
  const learnMore = () => openUrl(text('learn_more_url')).catch(AppLogger.error);
  const addTokens = () => {
    onClose?.();
    navigate('KeldaStack', { screen: 'AddAsset', params: { assetType: 'token' } });
  };
  const enableDetection = () => {
    onClose?.();
    navigate('SettingsView', {
      screen: 'SettingsFlow',
      params: { screen: 'ExperimentalSettings' },
    });
  };

  return (
    <View style={styles.item}>
      <Text style={[typography.smallBold, styles.number, { color: colors.text.muted }]}>{`${number}.`}</Text>
      <Sentence reset style={[typography.small, styles.text, { color: colors.text.default }]}>
        {description}
        {canDetect && (
          <TextLink inline onPress={enableDetection}>
            {text('enable_token_detection')}
          </TextLink>
        )}
        {canDetect && text('or')}
        {clickableText ? (
          <TextLink inline onPress={number === 2 ? learnMore : addTokens}>
            {clickableText}
          </TextLink>
        ) : null}
      </Sentence>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row', gap: space.s },
  number: { minWidth: space.l },
  text: { flex: 1 },
});
