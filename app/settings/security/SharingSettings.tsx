import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Analytics } from 'app/analytics/Analytics';
import { trackMetricsChoice } from 'app/analytics/trackMetricsChoice';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import { setPrivacyMode, setThirdPartyApiMode } from 'app/store/slices/privacy';
import { alert } from 'platform/alert';
import { isOnMainnet } from '../page/isOnMainnet';
import { SwitchSetting } from '../page/SwitchSetting';

/** What sites and outside services get to know. */
export function SharingSettings() {
  const dispatch = useDispatch();
  const { privacyMode, thirdPartyApiMode } = useSelector((state: RootState) => state.privacy);
  const onMainnet = useSelector(isOnMainnet);
  return (
    <>
      <SwitchSetting
        testID="privacy-mode-section"
        title={strings('app_settings.privacy_mode')}
        description={strings('app_settings.privacy_mode_desc')}
        value={privacyMode}
        onChange={on => dispatch(setPrivacyMode(on))}
      />
      <AnalyticsSwitch />
      <SwitchSetting
        testID="third-party-section"
        title={strings('app_settings.third_party_title')}
        description={strings('app_settings.third_party_description')}
        value={thirdPartyApiMode}
        onChange={on => dispatch(setThirdPartyApiMode(on))}
      />
      {onMainnet ? <CollectibleSwitches /> : null}
    </>
  );
}

function AnalyticsSwitch() {
  const [analyticsEnabled, setEnabled] = useState(!!Analytics.getEnabled());
  const choose = (on: boolean) => {
    if (on) Analytics.enable();
    else Analytics.disable();
    trackMetricsChoice(on, { afterOnboarding: true });
    setEnabled(on);
    if (!on) alert(strings('app_settings.vantrel_opt_out'), strings('app_settings.vantrel_restart_required'));
  };
  return (
    <SwitchSetting
      testID="vantrel-section"
      switchTestID="vantrel-switch"
      title={strings('app_settings.vantrel_title')}
      description={strings('app_settings.vantrel_description')}
      value={analyticsEnabled}
      onChange={choose}
    />
  );
}

function CollectibleSwitches() {
  const { PreferencesController } = Engine.context;
  const { openSeaEnabled, useCollectibleDetection } = useSelector(
    ({ engine }: RootState) => engine.backgroundState.PreferencesController,
  );
  const allowService = (on: boolean) => {
    PreferencesController.setOpenSeaEnabled(on);
    if (!on) PreferencesController.setUseCollectibleDetection(false);
  };
  return (
    <>
      <SwitchSetting
        testID="nft-opensea-mode-section"
        title={strings('app_settings.nft_opensea_mode')}
        description={strings('app_settings.nft_opensea_desc')}
        value={openSeaEnabled}
        onChange={allowService}
      />
      <SwitchSetting
        testID="nft-opensea-autodetect-mode-section"
        title={strings('app_settings.nft_autodetect_mode')}
        description={strings('app_settings.nft_autodetect_desc')}
        value={useCollectibleDetection}
        disabled={!openSeaEnabled}
        onChange={on => PreferencesController.setUseCollectibleDetection(on)}
      />
    </>
  );
}
