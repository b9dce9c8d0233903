import { strings } from 'app/i18n/strings';
import { MenuPicture, type MenuPictureName } from 'app/images/MenuPicture';
import { SettingsIconRow } from './SettingsIconRow';

/** The row with the text of that key and the sign of that name. */
export const menuEntry = (key: string, picture: MenuPictureName, onPress: () => void) => (
  <SettingsIconRow text={strings(key)} icon={<MenuPicture name={picture} />} onClickCallback={onPress} />
);
