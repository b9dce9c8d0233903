import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { useHeader } from 'app/components/hooks/useHeader';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { getEditableOptions } from 'app/components/UI/headers/flowNavbarOptions';
import { TextField } from 'app/components/UI/inputs/TextField';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import { AccountIdenticon } from 'app/components/UI/pictures/AccountIdenticon';
import { ErrorMessage } from 'app/components/UI/status/ErrorMessage';
import { renderShortAddress, safeToChecksumAddress } from 'app/engine/addresses';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { getKnownName, getScannedRecipient } from 'app/send/recipient/resolveRecipient';
import { useKnownPeople } from 'app/send/recipient/useKnownPeople';
import { space, typography } from 'app/theme/scale';
import { useTheme, type ThemeColors } from 'app/theme/theme';
import { offerDeletion } from './offerDeletion';
import { useContactAddress } from './useContactAddress';

const text = (name: string) => strings(`address_book.${name}`);

/** Adds a contact, or shows the one with `address` and lets the user change or delete it. */
export function ContactForm({ navigation, route }: ScreenProps<'ContactForm'>) {
  const { colors } = useTheme();
  const { AddressBookController } = Engine.context;
  const people = useKnownPeople();
  const { network } = people;
  const mode = route.params?.mode ?? 'add';
  const opened = mode === 'edit' ? safeToChecksumAddress(route.params?.address) : undefined;

  const [editable, setEditable] = useState(mode === 'add');
  const [name, setName] = useState(getKnownName(people, opened) ?? '');
  const [entry, setEntry] = useState(opened ?? '');
  const [memo, setMemo] = useState(
    AddressBookController.state.addressBook[network]?.[opened ?? '']?.memo ?? '',
  );
  /** The contact just saved stays visible while the form slides away, and must not be flagged as its own duplicate. */
  const [saved, setSaved] = useState<string>();
  const { address, isName, error } = useContactAddress(entry, people, saved ?? opened);
  const isReady = !!address && !!name.trim() && !error;
  const addressField = useRef<TextInput>(null);
  const memoField = useRef<TextInput>(null);

  const header = useCallback(
    (shades: ThemeColors) => {
      const params = { mode, editMode: editable ? 'add' : 'edit', dispatch: () => setEditable(!editable) };
      return getEditableOptions(text(`${mode}_contact_title`), navigation, { params }, shades);
    },
    [editable, mode, navigation],
  );
  useHeader(navigation, header);

  const save = () => {
    if (!address || saved) return;
    setSaved(address);
    AddressBookController.set(address, name, network, memo);
    navigation.goBack();
  };
  const remove = async (contact: string) => (await offerDeletion(network, contact)) && navigation.goBack();
  const scan = () =>
    navigation.navigate('QRScanner', {
      onScanSuccess: result => setEntry(before => getScannedRecipient(result) ?? before),
    });

  const field = {
    readOnly: !editable,
    borderless: !editable,
    autoCapitalize: 'none',
    autoCorrect: false,
  } as const;
  return (
    <MenuPage testID="add-contact-screen">
      {opened ? (
        <AccountIdenticon address={address ?? opened} diameter={64} customStyle={styles.face} />
      ) : null}
      <TextField
        {...field}
        testID="contact-name-input"
        label={text('name')}
        placeholder={text('nickname')}
        value={name}
        onChangeText={setName}
        returnKeyType="next"
        onSubmitEditing={() => addressField.current?.focus()}
      />
      <TextField
        {...field}
        ref={addressField}
        testID="contact-address-input"
        label={text('address')}
        placeholder={text('add_input_placeholder')}
        value={entry}
        hint={isName ? renderShortAddress(address) : undefined}
        onChangeText={setEntry}
        returnKeyType="next"
        onSubmitEditing={() => memoField.current?.focus()}
        style={!editable && typography.address}
        right={
          editable ? (
            <IconButton
              name="scan-line"
              size={22}
              label={strings('controls.scan')}
              color={colors.primary.default}
              onPress={scan}
              style={styles.scan}
            />
          ) : null
        }
      />
      <TextField
        {...field}
        ref={memoField}
        multiline
        testID="contact-memo-input"
        label={text('memo')}
        placeholder={editable ? text('memo') : undefined}
        value={memo}
        onChangeText={setMemo}
      />
      {error ? <ErrorMessage errorMessage={strings(error)} /> : null}
      {editable ? (
        <View style={styles.buttons}>
          <ThemedButton type="confirm" testID="contact-add-contact-button" disabled={!isReady} onPress={save}>
            {text(`${mode}_contact`)}
          </ThemedButton>
          {opened ? (
            <ThemedButton type="warning-empty" disabled={!isReady} onPress={() => remove(opened)}>
              {text('delete')}
            </ThemedButton>
          ) : null}
        </View>
      ) : null}
    </MenuPage>
  );
}

const styles = StyleSheet.create({
  face: { alignSelf: 'center' },
  scan: { marginRight: -space.m },
  buttons: { gap: space.s, marginTop: space.s },
});
