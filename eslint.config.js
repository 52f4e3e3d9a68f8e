import angular from 'angular-eslint';
import prettier from 'eslint-config-prettier/flat';
import { defineConfig, globalIgnores } from 'eslint/config';
import tseslint from 'typescript-eslint';

/** The rooms of src/app, from the top floor down: each uses only those below it. Records are types, open to all. */
const rooms = ['pages', 'shared', 'core', 'services', 'rules'];
const inside = (room) => (room === 'services' ? '**/services/*.ts' : `**/${room}/**`);

const imports = (patterns) => ({
  '@typescript-eslint/no-restricted-imports': [
    'error',
    {
      // The kit's whole index would pull every control into the first chunk.
      paths: [{ name: '@ionic/angular', allowTypeImports: true }],
      patterns,
    },
  ],
});

const roomRules = rooms.map((room, index) => ({
  files: [`src/app/${room}/**/*.ts`],
  rules: imports(index ? [{ group: rooms.slice(0, index).map(inside), message: 'Imports run downwards.' }] : []),
}));

export default defineConfig([
  globalIgnores(['dist', '.angular', 'android', 'ios', 'test-results', 'playwright-report']),
  {
    files: ['**/*.ts'],
    extends: [tseslint.configs.recommended, prettier],
    languageOptions: { parserOptions: { projectService: true } },
    rules: {
      '@typescript-eslint/no-non-null-assertion': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { ignoreRestSiblings: true }],
    },
  },
  {
    files: ['src/**/*.ts'],
    extends: [angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
  },
  ...roomRules,
  { files: ['src/**/*.html'], extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility] },
]);
