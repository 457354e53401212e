import type { Plugin } from 'vite'

const EMPTY = '\0empty-node-module'
const NODE_MODULES = ['fs', 'path', 'crypto']

/** The HEIF decoder asks for Node's modules, though it uses them only in Node. */
function withoutNodeModules(): Plugin {
  return {
    name: 'heif-without-node-modules',
    enforce: 'pre',
    applyToEnvironment: ({ config }) => config.consumer === 'client',
    resolveId: (id, importer) => (NODE_MODULES.includes(id) && importer?.includes('libheif') ? EMPTY : null),
    load: (id) => (id === EMPTY ? 'export default {}' : null),
  }
}

/** Builds the photo worker as a module, so that each decoder is a file of its own that loads on demand. */
export function photoDecoders(): Plugin {
  return {
    ...withoutNodeModules(),
    config: () => ({
      worker: { format: 'es', plugins: () => [withoutNodeModules()] },
      // The development server would find them only with the first such photo, and reload the page.
      optimizeDeps: { include: ['utif2', 'libheif-js/libheif-wasm/libheif.js', 'onnxruntime-web/wasm'] },
    }),
  }
}
