import tailwindcss from '@tailwindcss/vite'
import { tanstackStart } from '@tanstack/react-start/plugin/vite'
import react from '@vitejs/plugin-react'
import { defineConfig, type Rolldown } from 'vite'
import { adsFile } from './scripts/build/ads-file.ts'
import { keepBudgets } from './scripts/build/budgets.ts'
import { compressAssets } from './scripts/build/compress.ts'
import { devReport } from './scripts/build/dev-report.ts'
import { requireDomainNames } from './scripts/build/domain-names.ts'
import { growWithLetters } from './scripts/build/grow-with-letters.ts'
import { licensesPage } from './scripts/build/licenses.ts'
import { OLDEST_BROWSERS } from './scripts/build/oldest-browsers.ts'
import { requireGuards } from './scripts/build/operation-guards.ts'
import { operationIds } from './scripts/build/operation-ids.ts'
import { photoDecoders } from './scripts/build/photo-decoders.ts'
import { plainScript } from './scripts/build/plain-script.ts'
import { quickTexts } from './scripts/build/quick-texts.ts'
import { keepReactOutOfService, keepServerCodeOut } from './scripts/build/server-only.ts'
import { WEB_VITALS_SCRIPT } from './src/analytics/web-vitals-loader.ts'
import { BUILD_ENV, readEnv, SERVER_FN_BASE } from './src/core/config/build-env.ts'
import { EARLY_SCRIPT } from './src/core/operations/early-answers.ts'
import { PUSH_WORKER } from './src/push/push-message.ts'

const port = Number(process.env.PORT || 3000)

/** Every page carries the names of all scripts, so only screens and parts keep theirs; shared pieces go without. */
const chunkFileNames = ({ isDynamicEntry }: Rolldown.PreRenderedChunk) =>
  isDynamicEntry ? 'assets/[name]-[hash:7].js' : 'assets/[hash:7].js'

/**
 * On a phone's line a file costs more than its weight, and the browser works for each too. So what every page needs
 * comes in a few files, and small shared pieces are copied to where they are used.
 */
const codeSplitting = {
  inlineChunks: { maxSize: 12_000, maxDuplicatedSize: 170_000 },
  groups: [
    { name: 'react', test: /node_modules[\\/](?:react|react-dom|scheduler|use-sync-external-store)[\\/]/ },
    { name: 'framework', test: /node_modules[\\/]@tanstack[\\/](?!react-virtual|virtual)/ },
  ],
}

/**
 * Node opens two large files far sooner than hundreds of small ones. The packages come first, because the one for
 * signing in loads parts of itself while the service starts.
 */
const startFiles: Rolldown.RolldownOptions = {
  checks: { ineffectiveDynamicImport: false },
  output: {
    codeSplitting: {
      groups: [
        { name: 'packages', tags: ['$initial'], test: /node_modules/, priority: 1 },
        { name: 'service', tags: ['$initial'], test: /src[\\/](?!app[\\/]server)/ },
      ],
    },
  },
}

/** How long each plugin took is nothing for whoever starts the app. */
const checks = { pluginTimings: false }

export default defineConfig(({ command }) => {
  requireDomainNames()
  return {
    define: Object.fromEntries(
      Object.keys(BUILD_ENV).map((key) => [`process.env.${key}`, JSON.stringify(readEnv(key))]),
    ),
    environments: {
      client: {
        define: { 'process.env.TSS_SERVER_FN_BASE': JSON.stringify(SERVER_FN_BASE) },
        build: { rolldownOptions: { output: { chunkFileNames, codeSplitting } } },
      },
      // A server that holds its packages starts in a fraction of the time. The HEIC decoder finds its own files,
      // and X's counter uses a module that Node warns of unless a package asks for it.
      ssr:
        command === 'build'
          ? {
              resolve: { noExternal: true, external: ['libheif-js', 'twitter-text'] },
              build: { rolldownOptions: startFiles },
            }
          : {},
    },
    // Small fonts and pictures would otherwise end up inside the scripts, whose weight the budgets watch.
    build: {
      target: Object.entries(OLDEST_BROWSERS).map(([name, version]) => `${name}${version}`),
      assetsInlineLimit: 0,
      chunkSizeWarningLimit: Infinity,
      rolldownOptions: { checks },
    },
    worker: { rolldownOptions: { checks } },
    css: { postcss: { plugins: [growWithLetters] } },
    // The service answers preflights itself.
    server: { host: '127.0.0.1', port, strictPort: true, cors: false },
    plugins: [
      requireGuards(),
      tailwindcss(),
      tanstackStart({
        router: {
          entry: 'app/router.tsx',
          virtualRouteConfig: './src/app/routes.ts',
          routesDirectory: '.',
          generatedRouteTree: 'app/routeTree.gen.ts',
        },
        start: { entry: 'app/start.ts' },
        client: { entry: 'app/client.tsx' },
        server: { entry: 'app/server.ts' },
        // The service's front door refuses calls from foreign origins, for operations and REST alike.
        serverFns: { generateFunctionId: operationIds(), disableCsrfMiddlewareWarning: true },
      }),
      react(),
      photoDecoders(),
      quickTexts(),
      keepServerCodeOut(),
      keepReactOutOfService(),
      keepBudgets(),
      plainScript(WEB_VITALS_SCRIPT, 'src/analytics/web-vitals-script.ts'),
      plainScript(EARLY_SCRIPT, 'src/app/early-script.ts'),
      plainScript(PUSH_WORKER.script, 'src/push/sw.ts'),
      adsFile(),
      licensesPage(),
      compressAssets(),
      devReport(),
    ],
  }
})
