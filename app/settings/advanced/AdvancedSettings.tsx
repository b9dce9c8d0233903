import { useDispatch, useSelector } from 'react-redux';
import { useBusy } from 'app/components/hooks/useBusy';
import { useHeader } from 'app/components/hooks/useHeader';
import { titleHeader } from 'app/components/UI/headers/titleHeader';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { setShowCustomNonce, setShowHexData } from 'app/store/slices/settings';
import { ClearingSetting } from '../page/ClearingSetting';
import { SettingButton } from '../page/SettingButton';
import { SettingCard } from '../page/SettingCard';
import { SwitchSetting } from '../page/SwitchSetting';
import { GatewaySetting } from './GatewaySetting';
import { shareStateLog } from './shareStateLog';

const header = titleHeader('app_settings.advanced_title');

/** The advanced settings and support tools. */
export function AdvancedSettings({ navigation }: ScreenProps) {
  const dispatch = useDispatch();
  const { showHexData, showCustomNonce } = useSelector((state: RootState) => state.settings);
  const [, once] = useBusy();
  useHeader(navigation, header);

  return (
    <MenuPage testID="advanced-settings-screen">
      <ClearingSetting
        title={strings('app_settings.reset_account')}
        description={strings('app_settings.reset_desc')}
        buttonText={strings('app_settings.reset_account_button')}
        question={strings('app_settings.reset_account_modal_title')}
        consequence={strings('app_settings.reset_account_modal_message')}
        confirmText={strings('app_settings.reset_account_confirm_button')}
        clear={() => Engine.context.TransactionController.wipeTransactions(true)}
      />
      <GatewaySetting />
      <SwitchSetting
        title={strings('app_settings.show_hex_data')}
        description={strings('app_settings.hex_desc')}
        value={!!showHexData}
        onChange={on => dispatch(setShowHexData(on))}
      />
      <SwitchSetting
        title={strings('app_settings.show_custom_nonce')}
        description={strings('app_settings.custom_nonce_desc')}
        value={!!showCustomNonce}
        onChange={on => dispatch(setShowCustomNonce(on))}
      />
      <SettingCard
        title={strings('app_settings.state_logs')}
        description={strings('app_settings.state_logs_desc')}
      >
        <SettingButton type="info" onPress={() => void once(shareStateLog)}>
          {strings('app_settings.state_logs_button')}
        </SettingButton>
      </SettingCard>
    </MenuPage>
  );
}
