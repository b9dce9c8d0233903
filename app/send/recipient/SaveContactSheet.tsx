import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TestIds } from 'app/components/TestIds';
import { TextField } from 'app/components/UI/inputs/TextField';
import { ConfirmCancelModal } from 'app/components/UI/sheets/ConfirmCancelModal';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';

/** Asks for the name under which to save an address as a contact. */
export function SaveContactSheet({
  isVisible,
  onSave,
  onClose,
}: {
  isVisible: boolean;
  onSave: (name: string) => void;
  onClose: () => void;
}) {
  const [alias, setAlias] = useState('');
  const name = alias.trim();
  const save = () => {
    if (!name) return;
    onSave(name);
    setAlias('');
  };
  return (
    <ConfirmCancelModal
      modalVisible={isVisible}
      confirmText={strings('address_book.save')}
      cancelText={strings('address_book.cancel')}
      confirmButtonMode="confirm"
      cancelButtonMode="normal"
      confirmDisabled={!name}
      onConfirmPress={save}
      onCancelPress={onClose}
      onRequestClose={onClose}
    >
      <View testID={TestIds.ADD_ADDRESS_MODAL_CONTAINER_ID} style={styles.body}>
        <ThemedText bold bigger>
          {strings('address_book.add_to_address_book')}
        </ThemedText>
        <TextField
          label={strings('address_book.enter_an_alias')}
          testID={TestIds.ENTER_ALIAS_INPUT_BOX_ID}
          autoCapitalize="none"
          autoCorrect={false}
          spellCheck={false}
          autoFocus
          placeholder={strings('address_book.enter_an_alias_placeholder')}
          value={alias}
          onChangeText={setAlias}
          onSubmitEditing={save}
        />
      </View>
    </ConfirmCancelModal>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, paddingHorizontal: space.l, paddingTop: space.m, paddingBottom: space.xl, gap: space.l },
});
