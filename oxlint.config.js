import { defineConfig } from 'oxlint';

// From the ground up: a file imports from its own layer and those before it.
const layers = ['core_kit', 'resources', 'ui_kit', 'entity', 'account', 'router', 'network', 'page_kit', 'pages', 'app'];

const onlyFromBelow = layers.map((layer, height) => ({
  files: [`src/${layer}/**`],
  rules: {
    'no-restricted-imports': [
      'error',
      {
        patterns: [
          {
            group: layers.slice(height + 1).map((above) => `@/${above}/**`),
            message: `${layer}/ lies below this layer. Move what both need down, or hand it in from above as an argument or a callback.`,
          },
          ...(layer === 'pages'
            ? [{ group: ['@/pages/**'], message: 'Another area. What both need belongs into page_kit/.' }]
            : []),
          { group: ['../../**'], message: "Write the path from the root of src: '@/layer/File'." },
        ],
      },
    ],
  },
}));

export default defineConfig({
  plugins: ['typescript', 'import', 'jsx-a11y', 'unicorn', 'oxc'],
  jsPlugins: ['./build/lintRules.js'],
  categories: { correctness: 'error' },
  rules: {
    'import/no-cycle': 'error',
    'no-empty-pattern': 'off', // how Playwright's fixtures say that they need none
    'jsx-a11y/prefer-tag-over-role': 'off',
    'jsx-a11y/click-events-have-key-events': 'off', // the back key does what a tap beside a dialog does
    'jsx-a11y/no-static-element-interactions': 'off',
    'typescript/no-this-alias': 'off',
    // Of the rules that know the types, those that have found faults: a method handed on without its object, a promise that nobody awaits.
    'typescript/unbound-method': 'error',
    'typescript/no-floating-promises': 'error',
    'typescript/await-thenable': 'off',
    'typescript/no-base-to-string': 'off',
    'typescript/no-meaningless-void-operator': 'off',
    'typescript/no-misused-spread': 'off',
    'typescript/restrict-template-expressions': 'off',
  },
  overrides: [
    ...onlyFromBelow,
    {
      files: ['src/**'],
      excludeFiles: ['**/*.test.ts'],
      rules: { 'app/texts-when-shown': 'error', 'app/in-old-browsers': 'error' },
    },
    { files: ['**/*.test.ts', 'tests/**'], rules: { 'typescript/unbound-method': 'off' } },
    {
      files: [
        '**/*.demo.tsx', // a demonstration stands beside its control, and shows it with the texts of the app
        // Pages whose tabs are pages of other areas.
        'src/pages/dv/device/HomeDetail/FunctionView.tsx',
        'src/pages/dv/home/Home/{OtherTabs.tsx,completeHome.ts}',
        'src/pages/dv/trial/TrialDetail/TrialDetailPage.tsx',
      ],
      rules: { 'no-restricted-imports': 'off' },
    },
  ],
});
