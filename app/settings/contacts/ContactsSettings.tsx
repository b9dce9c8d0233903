import { useCallback } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useHeader } from 'app/components/hooks/useHeader';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { titleHeader } from 'app/components/UI/headers/titleHeader';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import { strings } from 'app/i18n/strings';
import { NothingYetPicture } from 'app/images/NothingYetPicture';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { ContactAddressList } from 'app/send/recipient/ContactAddressList';
import { useKnownPeople } from 'app/send/recipient/useKnownPeople';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { offerDeletion } from './offerDeletion';

const header = titleHeader('app_settings.contacts_title');

/** The address book of the current network. */
export function ContactsSettings({ navigation }: ScreenProps) {
  const { colors } = useTheme();
  useHeader(navigation, header);
  const { network, addressBook } = useKnownPeople();
  const edit = useCallback(
    (address: string) => navigation.navigate('ContactForm', { mode: 'edit', address }),
    [navigation],
  );
  const remove = useCallback((address: string) => void offerDeletion(network, address), [network]);

  return (
    <MenuPage
      isList
      testID="contacts-screen"
      footer={
        <ThemedButton
          type="confirm"
          testID="add-contact-button"
          onPress={() => navigation.navigate('ContactForm', { mode: 'add' })}
        >
          {strings('address_book.add_contact')}
        </ThemedButton>
      }
    >
      {addressBook?.[network] ? (
        <ContactAddressList onlyRenderAddressBook onAccountPress={edit} onAccountLongPress={remove} />
      ) : (
        <View style={styles.empty}>
          <NothingYetPicture />
          <Text style={[typography.body, styles.centred, { color: colors.text.muted }]}>
            {strings('address_book.no_contacts')}
          </Text>
        </View>
      )}
    </MenuPage>
  );
}

const styles = StyleSheet.create({
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.l },
  centred: { textAlign: 'center' },
});
