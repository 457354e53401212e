import { defineConfig } from 'oxlint'

const FEATURES = 'media composer posts connections accounts planning shopdesk site guides staff push'.split(
  ' ',
)
const GROUND = [
  'core/config/**',
  'locale/legal-urls.ts',
  'site/meta/**',
  'site/content/**',
  'guides/catalog/**',
]

interface Border {
  group: string[]
  message: string
  allowTypeImports?: boolean
}

const from = (path: string) => `\\#${path}`
const exceptGround = GROUND.map((path) => `!${from(path)}`)

const noParent: Border = { group: ['../**'], message: 'Another folder is imported as #folder/file.ts.' }
const noApp: Border = {
  group: [from('app/**')],
  message: 'app puts the parts together; nobody imports it.',
}
const noService: Border = {
  group: [from('service/**'), '**/*.server.ts'],
  message: 'Server code is reached through an operation.',
}
const noFeature: Border = {
  group: [...FEATURES.map((feature) => from(`${feature}/**`)), ...exceptGround],
  message: 'core and locale import no feature, only the ground.',
}
const onlyGround: Border = {
  group: [from('*/**'), `!${from('*/*/')}`, ...exceptGround, 'react', 'react-dom', '@tanstack/*'],
  message: 'The ground is pure and imports only itself.',
}
const onlyPure: Border = {
  group: [
    'react',
    'react-dom',
    '@tanstack/*',
    '**/*.tsx',
    from('locale/**'),
    '**/operations.ts',
    '**/queries.ts',
  ],
  message: 'The worker imports pure files only.',
}

/** Of several entries that fit a file, the last one decides. */
const borders = (files: string[], ...patterns: Border[]) => ({
  files,
  rules: { 'no-restricted-imports': ['error', { patterns }] as ['error', { patterns: Border[] }] },
})

export default defineConfig({
  plugins: ['typescript', 'unicorn', 'oxc', 'import', 'react', 'jsx-a11y', 'vitest'],
  categories: { correctness: 'error' },
  ignorePatterns: ['src/app/routeTree.gen.ts', 'public'],
  rules: {
    eqeqeq: ['error', 'smart'],
    'import/no-cycle': 'error',
    'typescript/no-explicit-any': 'error',
    'typescript/no-floating-promises': 'error',
    'typescript/no-misused-promises': ['error', { checksVoidReturn: { attributes: false } }],
    'react/rules-of-hooks': 'error',
    'react/set-state-in-effect': 'error',
    // Switches and radios are drawn by us and carry their roles.
    'jsx-a11y/prefer-tag-over-role': 'off',
    // It takes workers for windows.
    'unicorn/require-post-message-target-origin': 'off',
    // Journeys assert by waiting for what a person would see, and name their cases in `expect`.
    'vitest/expect-expect': 'off',
    'vitest/no-standalone-expect': 'off',
    'vitest/valid-expect': ['error', { maxArgs: 2 }],
    'vitest/require-mock-type-parameters': 'off',
  },
  overrides: [
    borders(['src/**'], noParent, noApp, noService),
    borders(['src/core/**', 'src/locale/**'], noParent, noApp, noService, noFeature),
    borders(['src/app/**'], noParent, noService),
    borders(['src/media/worker/**'], noParent, noApp, noService, onlyPure),
    borders(
      GROUND.map((path) => `src/${path}`),
      noParent,
      onlyGround,
    ),
    borders(['src/service/**', 'src/**/operations.ts', 'src/**/*.server.ts'], noParent, noApp),
    borders(['src/core/**/operations.ts', 'src/locale/**/operations.ts'], noParent, noApp, noFeature),
    borders(
      [
        'src/core/operations/{signed-in,refusals}.ts',
        'src/core/session/signed-out-state.ts',
        'src/app/server.ts',
        'src/**/*.test.{ts,tsx}',
      ],
      noParent,
    ),
  ],
})
