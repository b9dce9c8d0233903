import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { ShopText } from 'app/components/shop/ShopText';
import { Radio } from 'app/components/UI/inputs/Radio';
import { TextField, type TextFieldProps } from 'app/components/UI/inputs/TextField';
import { strings } from 'app/i18n/strings';
import { UploadSlot } from 'app/service/uploads/UploadSlot';
import type { SingleUpload } from 'app/service/uploads/useUpload';
import { space } from 'app/theme/scale';
import { tileLook } from '../tiles/tileLook';

interface LabelProps {
  label: string;
  /** Adds the red star. */
  required?: boolean;
}

export const FormLabel = ({ label, required, heading }: LabelProps & { heading?: boolean }) => (
  <ShopText role={heading ? 'heading' : undefined} kind={heading ? 'bodyBold' : 'smallBold'}>
    {label}
    {required ? <ShopText ink="price">{'\u00a0*'}</ShopText> : null}
  </ShopText>
);

/** Something under its label. */
export const Labelled = ({ children, ...label }: LabelProps & { children: ReactNode }) => (
  <View style={styles.labelled}>
    <FormLabel {...label} />
    {children}
  </View>
);

interface FormFieldProps extends LabelProps, Omit<TextFieldProps, 'label'> {
  /** The field wraps its text, and so shows the whole of a long placeholder. */
  lines?: number;
  /** For a name or a number in a field that wraps: it takes no line breaks. */
  unbroken?: boolean;
}

export const FormField = ({ label, required, lines, unbroken, onChangeText, ...field }: FormFieldProps) => (
  <Labelled label={label} required={required}>
    <TextField
      {...field}
      accessibilityLabel={label}
      multiline={!!lines}
      onChangeText={text => onChangeText?.(unbroken ? text.replace(/[\r\n]/g, '') : text)}
      style={[styles.input, !!lines && { minHeight: lines * LINE + 2 * space.m }]}
    />
  </Labelled>
);

/** A picture's box, and beside it a hint that opens the library too. */
export const PictureField = (props: {
  upload: SingleUpload;
  label: string;
  hint: string;
  round?: boolean;
}) => (
  <View style={tileLook.row}>
    <UploadSlot slot={props.upload} label={props.label} round={props.round} />
    <Pressable accessible={false} focusable={false} onPress={props.upload.pick} style={tileLook.rest}>
      <ShopText ink="quiet">{props.hint}</ShopText>
    </Pressable>
  </View>
);

interface RadioFieldProps {
  label: string;
  /** The key of each choice's text, by its value. */
  choices: Record<string, string>;
  value: string;
  onChangeText(value: string): void;
}

export const RadioField = ({ label, choices, value, onChangeText }: RadioFieldProps) => (
  <Labelled label={label}>
    <View role="radiogroup" aria-label={label} style={styles.radios}>
      {Object.entries(choices).map(([one, text]) => (
        <Radio
          key={one}
          accessibilityLabel={strings(text)}
          label={<ShopText>{strings(text)}</ShopText>}
          selected={one === value}
          onPress={() => onChangeText(one)}
          style={styles.radio}
        />
      ))}
    </View>
  </Labelled>
);

/** The texts of a form, and for each of them the props that tie it to its field. */
export function useFormTexts<Texts extends Record<string, string>>(blank: Texts) {
  const [texts, setTexts] = useState(blank);
  const bind = (name: keyof Texts) => ({
    value: texts[name] as string,
    onChangeText: (text: string) => setTexts(all => ({ ...all, [name]: text })),
  });
  return [texts, bind] as const;
}

const LINE = 20;

const styles = StyleSheet.create({
  labelled: { gap: space.s },
  input: { fontSize: 14, lineHeight: LINE },
  radios: { flexDirection: 'row', flexWrap: 'wrap' },
  // Two stand side by side, unless their texts are too long for that.
  radio: { minWidth: '50%', gap: space.s, paddingRight: space.s },
});
