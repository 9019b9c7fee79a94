const expo = require('eslint-config-expo/flat');

const arabic = '/[\\u0600-\\u06ff]/';

module.exports = [
  ...expo,
  { ignores: ['dist/', 'android/', 'ios/', 'assets/'] },
  {
    rules: {
      eqeqeq: 'off',
      'import/order': [
        'error',
        {
          'newlines-between': 'always',
          groups: [
            ['builtin', 'external'],
            ['parent', 'sibling', 'index'],
          ],
        },
      ],
    },
  },
  {
    files: ['src/**'],
    ignores: ['**/*.test.*'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          name: 'react-native',
          importNames: ['Text'],
          message: 'Take the Text of src/ui/components: this one stays at the left on iOS in Arabic.',
        },
      ],
    },
  },
  {
    files: ['src/**'],
    // The gallery's samples stand for what a server sends.
    ignores: ['**/*.test.*', 'src/ui/gallery/*Section.tsx'],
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
