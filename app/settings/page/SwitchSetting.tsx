import { Toggle, type ToggleProps } from 'app/components/UI/inputs/Toggle';
import { SettingCard, type SettingCardProps } from './SettingCard';

type Props = Pick<SettingCardProps, 'title' | 'description' | 'testID'> &
  Pick<ToggleProps, 'value' | 'onChange' | 'disabled'> & { switchTestID?: string };

/** A setting that is on or off. */
export function SwitchSetting({ title, description, testID, switchTestID, ...toggle }: Props) {
  return (
    <SettingCard
      title={title}
      description={description}
      testID={testID}
      beside={<Toggle {...toggle} label={title} testID={switchTestID} />}
    />
  );
}
