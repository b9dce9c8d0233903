/*
 * Shows the signed-in e-mail address in a row that cannot be pressed, and below it a row that
 * opens the updatePwd screen. The address is read once, when the screen mounts, and kept in local
 * state. The page does not wait for it: the row is there at once and its text follows.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopText } from 'app/components/shop/ShopText';
import { Chevron } from 'app/components/UI/menus/Chevron';
import { MenuGroup } from 'app/components/UI/menus/MenuGroup';
import { MenuRow } from 'app/components/UI/menus/MenuRow';
import { SettingsIconRow } from 'app/components/UI/menus/SettingsIconRow';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { readSignedInEmail } from 'app/service/accountSession';

/** The e-mail address of the account, and the way to a new password. */
export function AccountSettings({ navigation }: ScreenProps) {
  // Undefined until the address has been read; the row then shows only its label.
  const [email, setEmail] = useState<string>();
  useEffect(() => {
    // The second argument takes a failed read, which is logged and leaves the address blank, while
    // the way to the new password keeps working.
    readSignedInEmail().then(setEmail, AppLogger.error);
  }, []);

  return (
    <MarketPage testID="account-settings" title="设置">
      <MenuGroup>
        <MenuRow disabled accessibilityRole="text">
          <ShopText kind="bodyBold">{strings('borvik.emailAccount')}</ShopText>
          <ShopText ink="quiet" numberOfLines={1} ellipsizeMode="middle" style={styles.email}>
            {email}
          </ShopText>
          <Chevron />
        </MenuRow>
        <SettingsIconRow
          text={strings('shequ.pwd2')}
          icon={<Chevron />}
          onClickCallback={() => navigation.navigate('updatePwd')}
        />
      </MenuGroup>
    </MarketPage>
  );
}

const styles = StyleSheet.create({ email: { flex: 1, textAlign: 'right' } });
