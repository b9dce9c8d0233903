/** Props for a field that shows a secret as it is typed. They keep it from keyboard suggestions and spell checkers. */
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
  // The browser build supports only this older name of `submitBehavior`.
  blurOnSubmit: true,
} as const;
