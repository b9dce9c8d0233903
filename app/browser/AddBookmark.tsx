import { useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { useHeader } from 'app/components/hooks/useHeader';
import { ActionFrame } from 'app/components/UI/buttons/ActionFrame';
import { titleHeader } from 'app/components/UI/headers/titleHeader';
import { TextField } from 'app/components/UI/inputs/TextField';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

const header = titleHeader('add_favorite.title');

/** Names a favourite before it is kept. */
export function AddBookmark({ navigation, route: { params } }: ScreenProps<'AddBookmark'>) {
  const { colors } = useTheme();
  const [name, setName] = useState(params.title ?? '');
  const [url, setUrl] = useState(params.url ?? '');
  const urlField = useRef<TextInput>(null);
  useHeader(navigation, header);

  const add = () => {
    // A second press while the screen slides away must not add it twice.
    if (!name.trim() || !url.trim() || !navigation.isFocused()) return;
    params.onAddBookmark({ name: name.trim(), url: url.trim() });
    navigation.goBack();
  };

  return (
    <View testID="add-bookmark-screen" style={{ flex: 1, backgroundColor: colors.background.default }}>
      <ActionFrame
        cancelTestID="add-bookmark-cancel-button"
        confirmTestID="add-bookmark-confirm-button"
        cancelText={strings('add_favorite.cancel_button')}
        confirmText={strings('add_favorite.add_button')}
        confirmButtonMode="confirm"
        keyboardShouldPersistTaps="handled"
        onCancelPress={() => navigation.goBack()}
        onConfirmPress={add}
      >
        <View style={styles.fields}>
          <TextField
            testID="add-bookmark-title"
            label={strings('add_favorite.title_label')}
            value={name}
            onChangeText={setName}
            returnKeyType="next"
            onSubmitEditing={() => urlField.current?.focus()}
          />
          <TextField
            ref={urlField}
            testID="add-bookmark-url"
            label={strings('add_favorite.url_label')}
            value={url}
            onChangeText={setUrl}
            autoCapitalize="none"
            autoCorrect={false}
            returnKeyType="done"
            onSubmitEditing={add}
          />
        </View>
      </ActionFrame>
    </View>
  );
}

const styles = StyleSheet.create({ fields: { gap: space.xl, padding: space.xl } });
