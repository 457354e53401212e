/*
 * Parses source text to tell which operations it declares, and separately fails the build on one
 * made without a guard. `operationsIn` walks the syntax tree once, noting imported guards first
 * and then matching each variable's first call against them. The plugin does not use that result:
 * it goes by the file's path and text alone.
 */
import { relative } from 'node:path'
import { type ESTree, parseAst, type Plugin, Visitor } from 'vite'

/**
 * Compared with the import as it is written, so a guard brought in by another path is not
 * recognised.
 */
const GUARDS_FILE = '#core/operations/guards.ts'

interface DeclaredOperation {
  name: string
  method: 'GET' | 'POST'
  /** Its name in `core/operations/guards.ts`. */
  guard: string
}

const nameOf = (node: ESTree.Node | null | undefined) => (node?.type === 'Identifier' ? node.name : undefined)

/** The first call of a chain such as `a().b().c()`. */
function firstCallOf(node: ESTree.Node | null): ESTree.CallExpression | undefined {
  if (node?.type !== 'CallExpression') return undefined
  // Walks inwards: for `open().handler(f)` the callee is a member of `open()`, whose own callee is
  // a plain name, so `open()` is returned.
  return node.callee.type === 'MemberExpression' ? firstCallOf(node.callee.object) : node
}

export function operationsIn(code: string): DeclaredOperation[] {
  // Local name to exported name, so `staff as onlyStaff` is still reported as `staff`. Imports
  // must stand above their use, since one walk fills and reads this.
  const guards = new Map<string | undefined, string | undefined>()
  const operations: DeclaredOperation[] = []
  new Visitor({
    ImportDeclaration({ source, specifiers }) {
      if (source.value !== GUARDS_FILE) return
      for (const one of specifiers)
        if (one.type === 'ImportSpecifier') guards.set(one.local.name, nameOf(one.imported))
    },
    VariableDeclarator({ id, init }) {
      const first = firstCallOf(init)
      const guard = guards.get(nameOf(first?.callee))
      if (!first || !guard) return
      // Only the guard's own call is searched, so a POST inside the handler does not count.
      const method = code.slice(first.start, first.end).includes('POST') ? 'POST' : 'GET'
      operations.push({ name: nameOf(id) ?? '', method, guard })
    },
  }).visit(parseAst(code, { lang: 'tsx' }))
  return operations
}

/** Stops the build at an operation that does not say who may call it: it would answer anybody. */
export function requireGuards(): Plugin {
  return {
    name: 'require-guards',
    enforce: 'pre',
    transform: {
      filter: {
        id: { include: /\.tsx?$/, exclude: /node_modules|core\/operations\/guards/ },
        code: 'createServerFn',
      },
      handler(_code, id) {
        const file = relative(this.environment.config.root, id)
        this.error(`An operation in ${file} names no guard. Make it with one of core/operations/guards.ts.`)
      },
    },
  }
}
