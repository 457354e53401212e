/*
 * Guards which folder of src may import from which, by matching the text of an import against
 * banned patterns. A Border is one ban with its message, and borders() ties a list of them to
 * files. When several overrides set this rule for a file they replace each other and do not add
 * up, so an entry has to repeat all the bans it wants. The overrides run from wide to narrow, and
 * moving one changes what its files may import.
 */
import { defineConfig } from 'oxlint'

/**
 * A new feature folder gets the general borders through room(['*']), but the shared folders, core
 * and locale are kept from importing it only once its name stands here.
 */
const FEATURES = [
  ...'composer posts collections planning shopdesk connections accounts'.split(' '),
  ...'site guides staff consent analytics ads push'.split(' '),
]
/** What many features read. These import the floor, the ground and one another. */
const SHARED = ['media', 'platforms', 'business']
const FLOOR = ['core', 'locale']
/**
 * Used twice: with # in front, these paths are lifted out of the bans on other folders, and with
 * src/ in front, they pick the files that onlyGround binds. Adding a path opens it to others and
 * restricts it at once.
 */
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
  importNames?: string[]
}

/**
 * The patterns follow gitignore syntax, where a bare leading # would begin a comment, hence the
 * escape.
 */
const from = (path: string) => `\\#${path}`
/**
 * A negated pattern only takes back what an earlier one in the same group has matched, so these
 * must stand after the bans.
 */
const exceptGround = GROUND.map((path) => `!${from(path)}`)

const noParent: Border = { group: ['../**'], message: 'Another folder is imported as #folder/file.ts.' }
const noApp: Border = {
  group: [from('app/**')],
  message: 'app/ puts the parts together; nobody imports it.',
}
const noService: Border = {
  group: [from('service/**'), '**/*.server.ts'],
  message: 'Server code is reached through an operation.',
}
const noneOf = (folders: string[], message: string): Border => ({
  group: [...folders.map((folder) => from(`${folder}/**`)), ...exceptGround],
  message,
})
const nothingAbove = noneOf(
  [...FEATURES, ...SHARED],
  'core and locale import nothing above them, only the ground.',
)
const noFeature = noneOf(FEATURES, 'media, platforms and business import no feature, only the ground.')
const noComposerNorPlanning = noneOf(
  ['composer', 'planning'],
  'posts does not import composer or planning; what both need moves down.',
)
const noOperations: Border = {
  group: [from('core/operations/guards.ts')],
  message: 'Operations are declared in an operations.ts.',
}
/**
 * With importNames only this one name is banned; useQuery from the same package stays allowed.
 */
const noBareMutation: Border = {
  group: ['@tanstack/react-query'],
  importNames: ['useMutation'],
  message: 'A change is sent with useChange.',
}
const PAGE_CODE = [
  'react',
  'react-dom',
  'react-dom/*',
  '**/*.tsx',
  '**/use-*.ts',
  '**/operations.ts',
  '**/queries.ts',
]
const noPageCode: Border = {
  group: [...PAGE_CODE, '@tanstack/react-query', '@tanstack/react-router'],
  message: 'The service imports no React, screen or query.',
}
/**
 * An import that starts with ./ matches none of these patterns, which is how ground files still
 * reach their neighbours.
 */
const onlyGround: Border = {
  group: [from('*/**'), `!${from('*/*/')}`, ...exceptGround, 'react', 'react-dom', '@tanstack/*'],
  message: 'The ground is pure and imports only itself.',
}
const onlyPure: Border = {
  group: [...PAGE_CODE, '@tanstack/*', from('locale/**')],
  message: 'The worker imports pure files only.',
}

/** Of several entries that fit a file, the last one decides. */
const borders = (files: string[], ...patterns: Border[]) => ({
  files,
  rules: { 'no-restricted-imports': ['error', { patterns }] as ['error', { patterns: Border[] }] },
})

/** The borders of some top folders. Their operations and server files alone may call the service. */
const room = (folders: string[], ...patterns: Border[]) => [
  borders(
    folders.map((folder) => `src/${folder}/**`),
    noParent,
    noApp,
    noService,
    noOperations,
    noBareMutation,
    ...patterns,
  ),
  borders(
    folders.map((folder) => `src/${folder}/**/{operations,*.server}.ts`),
    noParent,
    noApp,
    ...patterns,
  ),
]

/**
 * For example, src/posts/operations.ts fits four entries: both of room(['*']) and both of
 * room(['posts']). The last one wins, so it may import the service and the guards, but not app,
 * composer or planning.
 */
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
    ...room(['*']),
    ...room(['posts'], noComposerNorPlanning),
    ...room(SHARED, noFeature),
    ...room(FLOOR, nothingAbove),
    borders(['src/app/**'], noParent, noService, noOperations, noBareMutation),
    borders(['src/media/worker/**'], noParent, noApp, noService, noFeature, onlyPure),
    borders(
      GROUND.map((path) => `src/${path}`),
      noParent,
      onlyGround,
    ),
    borders(['src/service/**'], noParent, noApp, noOperations, noPageCode),
    borders(
      [
        'src/core/operations/{guards,refusals}.ts',
        'src/core/data/use-change.ts',
        'src/core/session/signed-out-state.ts',
        'src/site/*/served-*.ts',
        'src/app/server.ts',
        'src/**/*.test.{ts,tsx}',
      ],
      noParent,
    ),
  ],
})
