import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { TestIds } from 'app/components/TestIds';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { TextButton } from 'app/components/UI/headers/headerControls';
import { TextField } from 'app/components/UI/inputs/TextField';
import { SwipeDismissModal, type SwipeDismissModalHandle } from 'app/components/UI/sheets/SwipeDismissModal';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { UrlSuggestions } from './UrlSuggestions';

/** The phone shows no keyboard for a field that took the focus while its sheet was still opening. */
const FOCUS_AGAIN = 300;

/** Where an address or a search is typed, for every kind of tab. */
export function BrowserUrlModal({ route: { params } }: ScreenProps<'BrowserUrlModal'>) {
  const { colors } = useTheme();
  const [text, setText] = useState(params.url ?? '');
  const sheet = useRef<SwipeDismissModalHandle>(null);
  const field = useRef<TextInput>(null);
  useEffect(() => {
    const timer = setTimeout(() => field.current?.isFocused() || field.current?.focus(), FOCUS_AGAIN);
    return () => clearTimeout(timer);
  }, []);

  const submit = (input: string) => sheet.current?.dismissModal(() => params.onUrlInputSubmit(input));
  const dismiss = () => sheet.current?.dismissModal();
  const clear = () => {
    setText('');
    field.current?.focus();
  };

  return (
    <SwipeDismissModal ref={sheet} tall>
      <View testID={TestIds.BROWSER_URL_MODAL_ID} style={styles.row}>
        <TextField
          ref={field}
          testID="url-input"
          aria-label={strings('autocomplete.placeholder')}
          placeholder={strings('autocomplete.placeholder')}
          value={text}
          onChangeText={setText}
          onSubmitEditing={() => submit(text)}
          keyboardType="web-search"
          returnKeyType="go"
          autoCapitalize="none"
          autoCorrect={false}
          selectTextOnFocus
          containerStyle={styles.field}
          right={
            text ? (
              <IconButton
                name="close-circle"
                size={20}
                label={strings('controls.clear')}
                color={colors.icon.alternative}
                onPress={clear}
                style={styles.clear}
              />
            ) : null
          }
        />
        <TextButton testID="cancel-url-button" text={strings('browser.cancel')} onPress={dismiss} />
      </View>
      <UrlSuggestions input={text} onSubmit={submit} onDismiss={dismiss} />
    </SwipeDismissModal>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs, padding: space.s, paddingLeft: space.l },
  field: { flex: 1 },
  clear: { marginLeft: -space.s, marginRight: -space.m },
});
