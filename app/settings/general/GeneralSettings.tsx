import { useDispatch, useSelector } from 'react-redux';
import { useHeader } from 'app/components/hooks/useHeader';
import { titleHeader } from 'app/components/UI/headers/titleHeader';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { setHideZeroBalanceTokens, setPrimaryCurrency, setSearchEngine } from 'app/store/slices/settings';
import { SettingCard } from '../page/SettingCard';
import { SettingDropdown } from '../page/SettingDropdown';
import { SwitchSetting } from '../page/SwitchSetting';
import { fiatCurrencyTable } from './fiatCurrencyTable';
import { TwoOptionPicker } from './TwoOptionPicker';

const header = titleHeader('app_settings.general_title');

const currencies = fiatCurrencyTable.map(({ quote: { code, name } }) => ({
  key: code,
  value: code,
  label: `${code.toUpperCase()} - ${name}`,
}));
const searchEngines = ['DuckDuckGo', 'Google'].map(name => ({ key: name, value: name, label: name }));

const chooseCurrency = (code: string) =>
  void Engine.context.CurrencyRateController.setCurrentCurrency(code).catch(error =>
    AppLogger.log('The new currency has no rate yet', error),
  );

/** How the wallet shows values and tokens, and where the browser searches. */
export function GeneralSettings({ navigation }: ScreenProps) {
  const dispatch = useDispatch();
  const settings = useSelector((state: RootState) => state.settings);
  const currentCurrency = useSelector(
    ({ engine }: RootState) => engine.backgroundState.CurrencyRateController.currentCurrency,
  );
  useHeader(navigation, header);

  return (
    <MenuPage testID="general-settings-screen">
      <SettingCard
        title={strings('app_settings.conversion_title')}
        description={strings('app_settings.conversion_desc')}
      >
        <SettingDropdown
          label={strings('app_settings.current_conversion')}
          options={currencies}
          selectedValue={currentCurrency}
          onValueChange={chooseCurrency}
        />
      </SettingCard>
      <SettingCard
        title={strings('app_settings.primary_currency_title')}
        description={strings('app_settings.primary_currency_desc')}
      >
        <TwoOptionPicker
          textFirst={strings('app_settings.primary_currency_text_first')}
          valueFirst="ETH"
          textSecond={strings('app_settings.primary_currency_text_second')}
          valueSecond="Fiat"
          selectedValue={settings.primaryCurrency}
          pick={value => dispatch(setPrimaryCurrency(value))}
        />
      </SettingCard>
      <SettingCard
        title={strings('app_settings.search_engine')}
        description={strings('app_settings.engine_desc')}
      >
        <SettingDropdown
          label={strings('app_settings.search_engine')}
          options={searchEngines}
          selectedValue={settings.searchEngine}
          onValueChange={name => dispatch(setSearchEngine(name))}
        />
      </SettingCard>
      <SwitchSetting
        title={strings('app_settings.hide_zero_balance_tokens_title')}
        description={strings('app_settings.hide_zero_balance_tokens_desc')}
        value={settings.hideZeroBalanceTokens}
        onChange={on => dispatch(setHideZeroBalanceTokens(on))}
      />
    </MenuPage>
  );
}
