import { useCallback } from 'react';
import { useSelector } from 'react-redux';
import { track } from 'app/analytics/track';
import { useHeader } from 'app/components/hooks/useHeader';
import { getNavigationOptionsTitle } from 'app/components/UI/headers/navbarOptions';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { chainIdSelector } from 'app/store/slices/engine';
import type { ThemeColors } from 'app/theme/theme';
import { isOnMainnet } from './page/isOnMainnet';
import { SettingButton } from './page/SettingButton';
import { SettingCard } from './page/SettingCard';
import { SwitchSetting } from './page/SwitchSetting';

/** The way to the WalletConnect sessions, and token detection by outside services. */
export function ExperimentalSettings({ navigation, route }: ScreenProps<'ExperimentalSettings'>) {
  const isModal = route.params?.isFullScreenModal;
  const onMainnet = useSelector(isOnMainnet);
  const chainId = useSelector(chainIdSelector);
  const detectsTokens = useSelector(
    ({ engine }: RootState) => !engine.backgroundState.PreferencesController.useStaticTokenList,
  );
  useHeader(
    navigation,
    useCallback(
      (colors: ThemeColors) =>
        getNavigationOptionsTitle(strings('app_settings.experimental_title'), navigation, isModal, colors),
      [navigation, isModal],
    ),
  );

  const detectTokens = (on: boolean) => {
    Engine.context.PreferencesController.setUseStaticTokenList(!on);
    track(on ? 'SETTINGS_TOKEN_DETECTION_ON' : 'SETTINGS_TOKEN_DETECTION_OFF', {
      chain_id: chainId,
    });
  };

  return (
    <MenuPage testID="experimental-settings-screen">
      <SettingCard
        title={strings('experimental_settings.wallet_connect_dapps')}
        description={strings('experimental_settings.wallet_connect_dapps_desc')}
      >
        <SettingButton onPress={() => navigation.navigate('WalletConnectSessionsView')}>
          {strings('experimental_settings.wallet_connect_dapps_cta')}
        </SettingButton>
      </SettingCard>
      {onMainnet ? (
        <SwitchSetting
          testID="token-detection-section"
          title={strings('app_settings.token_detection_title')}
          description={strings('app_settings.token_detection_description')}
          value={detectsTokens}
          onChange={detectTokens}
        />
      ) : null}
    </MenuPage>
  );
}
