/** For a field whose secret is seen while it is typed: no keyboard may learn it and no spell checker may hear of it. */
export const secretEntry = {
  multiline: true,
  numberOfLines: 3,
  // The one kind of visible field from which Android's keyboards learn nothing; it also gives Latin letters.
  keyboardType: 'visible-password',
  autoCapitalize: 'none',
  autoCorrect: false,
  autoComplete: 'off',
  spellCheck: false,
  importantForAutofill: 'no',
  returnKeyType: 'next',
  submitBehavior: 'blurAndSubmit',
  // A browser knows it only by this name.
  blurOnSubmit: true,
} as const;
