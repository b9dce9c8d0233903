import hooks from 'eslint-plugin-react-hooks';
import tseslint from 'typescript-eslint';
import { floors } from './scripts/lint/floors.mjs';
import { checks } from './scripts/lint/checks.mjs';

/** Arrows point one way: the app uses the kit and the phone, and neither knows the app. */
const imports = (files, forbidden, ignores = []) => ({
  files,
  ignores,
  rules: {
    'no-restricted-imports': [
      'error',
      {
        patterns: forbidden.map(([regex, message]) => ({ regex, message })),
      },
    ],
  },
});
const tests = ['**/*.test.ts', '**/*.test.tsx', '**/testing/**'];

export default tseslint.config(
  { ignores: ['node_modules', 'dist', '.build', 'android', '.expo', 'test-results'] },
  ...tseslint.configs.recommended,
  ...checks,
  {
    files: ['**/*.{ts,tsx}'],
    plugins: { 'react-hooks': hooks },
    rules: {
      'react-hooks/rules-of-hooks': 'error',
      'react-hooks/exhaustive-deps': 'error',
      // `checks` has this rule, with its exceptions.
      '@typescript-eslint/no-explicit-any': 'off',
      '@typescript-eslint/no-require-imports': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', ignoreRestSiblings: true }],
    },
  },
  {
    files: ['**/*.js'],
    languageOptions: { globals: { module: 'writable', require: 'readonly', process: 'readonly' } },
    rules: { '@typescript-eslint/no-require-imports': 'off' },
  },
  imports(
    ['app/**/*.{ts,tsx}'],
    [['^(sandbox|journeys)/', 'The app knows nothing of the local world.']],
    tests,
  ),
  imports(
    ['app/store/migrations.ts'],
    [['^(?!platform/storage$)', 'Tidying a table of today would change how an old installation is read.']],
  ),
  {
    files: ['app/**/*.{ts,tsx}'],
    ignores: tests,
    plugins: { house: { rules: { floors } } },
    rules: { 'house/floors': 'error' },
  },
  {
    files: ['app/**/*.{ts,tsx}'],
    ignores: ['app/components/UI/sheets/AppModal.tsx', ...tests],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector:
            "ImportDeclaration[source.value='react-native'] > ImportSpecifier[imported.name=/^(Modal|Alert)$/]",
          message: 'It would stay above the lock screen: use AppModal or platform/alert.',
        },
        {
          selector:
            'JSXElement[openingElement.name.name=/^(View|ScrollView|Pressable)$/] > JSXExpressionContainer > Literal[raw=/^["\']/]',
          message: 'The phone draws text only inside Text, while a browser forgives it.',
        },
        {
          selector: "NewExpression[callee.name='Error'] CallExpression[callee.name='strings']",
          message: 'Only the text of a TextError is shown to the user.',
        },
        {
          selector:
            'CallExpression[callee.name=/^(say|progress|infoToast|successToast|failureToast|tellFailure)$/][arguments.0.type="Literal"]',
          message: 'Users read their own language: take the text from strings().',
        },
      ],
    },
  },
  imports(
    ['kit/**/*.ts'],
    [
      [
        '^(app|platform|sandbox|journeys|react|react-native|expo)(/|-|$)',
        'The kit is plain TypeScript that runs anywhere.',
      ],
    ],
    tests,
  ),
  imports(
    ['platform/**/*.{ts,tsx}'],
    [['^(app|kit|sandbox|journeys)/', 'The phone layer stands alone.']],
    tests,
  ),
);
