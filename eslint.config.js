const expo = require('eslint-config-expo/flat');

const arabic = '/[\\u0600-\\u06ff]/';

module.exports = [
  ...expo,
  { ignores: ['dist/', 'android/', 'ios/', 'assets/'] },
  {
    rules: {
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      'import/order': [
        'error',
        {
          'newlines-between': 'always',
          groups: [['builtin', 'external'], 'internal', ['parent', 'sibling', 'index']],
          pathGroups: [{ pattern: '@/**', group: 'internal' }],
          pathGroupsExcludedImportTypes: [],
          alphabetize: { order: 'asc', caseInsensitive: true },
        },
      ],
    },
  },
  {
    files: ['**/*.ts', '**/*.tsx'],
    languageOptions: { parserOptions: { projectService: true } },
    // A promise is always true, so a condition without its `await` would let everybody through.
    rules: { '@typescript-eslint/no-misused-promises': ['error', { checksVoidReturn: false }] },
  },
  {
    files: ['src/**'],
    ignores: ['**/*.test.*'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: 'react-native',
              importNames: ['Text', 'TextInput'],
              message: 'Take that of src/ui/components, which says what this one lacks.',
            },
          ],
          patterns: [{ regex: '^\\.\\./(?!(\\.\\./)*config/)', message: 'Across folders, imports begin with @/.' }],
        },
      ],
    },
  },
  {
    files: ['src/**'],
    // The gallery's samples stand for what a server sends.
    ignores: ['**/*.test.*', 'src/gallery/*Section.tsx'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: `Literal[raw=${arabic}], JSXText[value=${arabic}], TemplateElement[value.raw=${arabic}]`,
          message: 'Texts stand in src/app/tables/texts.en.json and texts.ar.json.',
        },
      ],
    },
  },
];
