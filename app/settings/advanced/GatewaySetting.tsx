import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import type { DropdownOption } from 'app/components/UI/inputs/DropdownSelect';
import { Spinner } from 'app/components/UI/status/Spinner';
import { currentIpfsGateway } from 'app/components/UI/TokenLogos/currentIpfsGateway';
import { Engine } from 'app/engine/Engine';
import { ipfsGatewayTable } from 'app/engine/ipfsGatewayTable';
import { strings } from 'app/i18n/strings';
import { touchTarget } from 'app/theme/scale';
import { SettingCard } from '../page/SettingCard';
import { SettingDropdown } from '../page/SettingDropdown';
import { probeGateways } from './probeGateways';

/** The choice among the IPFS gateways that answer right now. */
export function GatewaySetting() {
  const ipfsGateway = useSelector(currentIpfsGateway);
  const [onlineIpfsGateways, setOnline] = useState<DropdownOption[]>();
  useEffect(() => {
    void probeGateways(ipfsGatewayTable).then(online =>
      setOnline(online.map(gateway => ({ ...gateway, key: String(gateway.key) }))),
    );
  }, []);

  const title = strings('app_settings.ipfs_gateway');
  return (
    <SettingCard title={title} description={strings('app_settings.ipfs_gateway_desc')}>
      {onlineIpfsGateways ? (
        <SettingDropdown
          label={title}
          options={onlineIpfsGateways}
          selectedValue={ipfsGateway}
          defaultValue={strings('app_settings.ipfs_gateway_down')}
          onValueChange={address => Engine.context.PreferencesController.setIpfsGateway(address)}
        />
      ) : (
        <Spinner style={{ height: touchTarget + 2 }} />
      )}
    </SettingCard>
  );
}
