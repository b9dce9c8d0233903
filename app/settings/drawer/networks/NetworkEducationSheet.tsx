import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { TestIds } from 'app/components/TestIds';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { NativeAssetLogo } from 'app/components/UI/TokenLogos/NativeAssetLogo';
import { capitalize } from 'app/engine/general';
import { MAINNET, RPC } from 'app/engine/networks';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import type { NetworkSettings } from 'kit/controllers/NetworkController';
import { NetworkEducationItem } from './NetworkEducationItem';

const text = (key: string, params?: Record<string, unknown>) => strings(`network_information.${key}`, params);

function nameOf({ type, ticker, nickname }: NetworkSettings) {
  if (!ticker) return nickname || text('unknown_network');
  if (type === RPC) return nickname;
  return type === MAINNET ? capitalize(type) : text('testnet_network', { type: capitalize(type) });
}

/** Explains the current network. `onClose` is told whether the user stays where they are. */
export function NetworkEducationSheet({ onClose }: { onClose: (stays: boolean) => void }) {
  const { colors } = useTheme();
  const provider = useSelector(({ engine }: RootState) => engine.backgroundState.NetworkController.provider);
  const usesStaticList = useSelector(
    ({ engine }: RootState) => engine.backgroundState.PreferencesController.useStaticTokenList,
  );
  const { type, ticker } = provider;
  const detectsTokens = type === MAINNET && !usesStaticList;
  const ink = { color: colors.text.default };
  const card = { backgroundColor: colors.background.alternative };

  return (
    <ScrollView testID={TestIds.NETWORK_EDUCATION_MODAL_CONTAINER_ID} contentContainerStyle={styles.sheet}>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={[typography.heading, styles.centred, ink]}>
          {text('switched_network')}
        </Text>
        <View style={[styles.pill, card]}>
          {ticker ? (
            <NativeAssetLogo />
          ) : (
            <Text
              style={[typography.smallBold, styles.unknown, ink, { backgroundColor: colors.border.muted }]}
            >
              ?
            </Text>
          )}
          <Text
            testID={TestIds.NETWORK_EDUCATION_MODAL_NETWORK_NAME_ID}
            numberOfLines={1}
            style={[typography.bodyBold, styles.name, ink]}
          >
            {nameOf(provider)}
          </Text>
        </View>
        {ticker ? null : (
          <Text style={[typography.caption, styles.centred, { color: colors.text.alternative }]}>
            {provider.rpcTarget}
          </Text>
        )}
      </View>
      <View style={[styles.items, card]}>
        <Text style={[typography.smallBold, ink]}>{`${text('things_to_keep_in_mind')}:`}</Text>
        <NetworkEducationItem
          number={1}
          description={
            type === RPC && !ticker ? text('private_network') : text('first_description', { ticker })
          }
        />
        <NetworkEducationItem
          number={2}
          description={text('second_description')}
          clickableText={text('learn_more')}
        />
        <NetworkEducationItem
          number={3}
          description={text(detectsTokens ? 'token_detection_mainnet_title' : 'third_description')}
          clickableText={text(detectsTokens ? 'token_detection_mainnet_link' : 'add_token_manually')}
          onClose={() => onClose(false)}
          isMainnetTokenDetectionEnabled={detectsTokens}
          network={type}
        />
      </View>
      <ThemedButton
        type="confirm"
        testID={TestIds.NETWORK_EDUCATION_MODAL_CLOSE_BUTTON_ID}
        onPress={() => onClose(true)}
      >
        {text('got_it')}
      </ThemedButton>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: space.xl, paddingHorizontal: space.l, paddingTop: space.xxl },
  head: { alignItems: 'center', gap: space.m },
  centred: { textAlign: 'center', maxWidth: '100%' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    maxWidth: '100%',
    padding: space.s,
    borderRadius: radius.pill,
  },
  name: { flexShrink: 1, marginRight: space.s },
  unknown: { width: 24, lineHeight: 24, borderRadius: 12, overflow: 'hidden', textAlign: 'center' },
  items: { gap: space.m, padding: space.l, borderRadius: radius.l },
});
