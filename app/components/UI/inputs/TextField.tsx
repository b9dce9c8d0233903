/*
 * Wraps a `TextInput` in a frame with an optional label above, slots on both sides and one line of
 * error or hint below. The text itself stays with the caller, whose remaining input props are
 * passed straight through. Two local states drive the look: focus colours the frame, and `shown`
 * decides whether a secure text is masked. An error outranks both the focus colour and the hint.
 */
import { useState, type ReactNode, type Ref } from 'react';
import {
  Pressable,
  Text,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import { strings } from 'app/i18n/strings';
import { radius, space, touchTarget, typography } from 'app/theme/scale';
import { fontStyles, useTheme } from 'app/theme/theme';
import { Icon } from '../pictures/Icon';

/**
 * `style` is taken out of the input's own props and declared again because it styles the inner
 * input, while `containerStyle` goes to the outermost view.
 */
export interface TextFieldProps extends Omit<TextInputProps, 'style'> {
  ref?: Ref<TextInput>;
  label?: string;
  /** Shown below in red; the field takes the colour too. */
  error?: string | false | null;
  /**
   * Set on the message just while it is an error, so a hint in the same place is not found under
   * this id.
   */
  errorTestID?: string;
  hint?: string;
  /** Masks the text and offers to show it. */
  secure?: boolean;
  left?: ReactNode;
  right?: ReactNode;
  disabled?: boolean;
  /** For a text that is only shown. */
  borderless?: boolean;
  style?: TextInputProps['style'];
  containerStyle?: StyleProp<ViewStyle>;
}

export function TextField({
  ref,
  label,
  error,
  errorTestID,
  hint,
  secure,
  left,
  right,
  disabled,
  borderless,
  style,
  containerStyle,
  onFocus,
  onBlur,
  multiline,
  ...input
}: TextFieldProps) {
  // `shown` starts false, so a secure field is masked again after each new mount.
  const { colors, themeAppearance } = useTheme();
  const [focused, setFocused] = useState(false);
  const [shown, setShown] = useState(false);
  // Error first, then focus, then the resting colour: a focused field with an error keeps the
  // error colour.
  const edge = error ? colors.error.default : focused ? colors.primary.default : colors.border.default;

  // The order of the input's props matters. Those before `...input`, such as the switched-off
  // correction of a secure field, are defaults that the caller can override; the focus handlers
  // come after it and call the caller's own. The 1px shadow thickens the border to 2px without
  // moving the content, as a wider border would.
  return (
    <View style={containerStyle}>
      {label ? (
        <Text style={[typography.smallBold, { color: colors.text.default, marginBottom: space.s }]}>
          {label}
        </Text>
      ) : null}
      <View
        style={{
          flexDirection: 'row',
          alignItems: multiline ? 'flex-start' : 'center',
          minHeight: 52,
          borderRadius: radius.m,
          borderWidth: 1,
          borderColor: borderless ? 'transparent' : edge,
          boxShadow: focused || error ? `0 0 0 1px ${edge}` : undefined,
          backgroundColor: colors.background.alternative,
          paddingHorizontal: space.l,
          gap: space.s,
          opacity: disabled ? 0.5 : 1,
        }}
      >
        {left}
        <TextInput
          ref={ref}
          accessibilityLabel={label}
          aria-invalid={!!error}
          placeholderTextColor={colors.text.muted}
          selectionColor={colors.primary.default}
          keyboardAppearance={themeAppearance}
          editable={!disabled}
          multiline={multiline}
          secureTextEntry={secure && !shown}
          {...(secure && { autoCapitalize: 'none', autoCorrect: false, spellCheck: false })}
          {...input}
          onFocus={event => {
            // `onFocus` and `onBlur` were taken out of `input`, so the caller's handlers have to
            // be called here or they would be lost.
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={event => {
            setFocused(false);
            onBlur?.(event);
          }}
          style={[
            {
              ...fontStyles.normal,
              flex: 1,
              minWidth: 0,
              fontSize: 16,
              color: colors.text.default,
              paddingVertical: space.m,
              outlineWidth: 0,
            },
            multiline && { minHeight: 96, textAlignVertical: 'top' },
            style,
          ]}
        />
        {secure ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={strings(shown ? 'controls.hide_password' : 'controls.show_password')}
            onPress={() => setShown(!shown)}
            style={{
              width: touchTarget,
              height: touchTarget,
              marginRight: -space.m,
              alignItems: 'center',
              justifyContent: 'center',
            }}
          >
            <Icon
              name={shown ? 'eye-off-outline' : 'eye-outline'}
              size={22}
              color={colors.icon.alternative}
            />
          </Pressable>
        ) : null}
        {right}
      </View>
      {error || hint ? (
        <Text
          testID={error ? errorTestID : undefined}
          accessibilityLiveRegion={error ? 'polite' : 'none'}
          style={[
            typography.caption,
            { marginTop: space.s, color: error ? colors.error.alternative : colors.text.muted },
          ]}
        >
          {error || hint}
        </Text>
      ) : null}
    </View>
  );
}
