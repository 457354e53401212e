import { relative } from 'node:path'
import { type ESTree, parseAst, type Plugin, Visitor } from 'vite'

const GUARDS_FILE = '#core/operations/guards.ts'

interface DeclaredOperation {
  name: string
  method: 'GET' | 'POST'
  /** Its name in `core/operations/guards.ts`. */
  guard: string | undefined
}

const nameOf = (node: ESTree.Node | null | undefined) => (node?.type === 'Identifier' ? node.name : undefined)

/** The calls of a chain such as `a().b().c()`, from the first on. */
function callsOf(node: ESTree.Node | null): ESTree.CallExpression[] {
  if (node?.type !== 'CallExpression') return []
  return [...(node.callee.type === 'MemberExpression' ? callsOf(node.callee.object) : []), node]
}

function middlewareOf({ callee, arguments: [list] }: ESTree.CallExpression): string[] {
  const isMiddleware = callee.type === 'MemberExpression' && nameOf(callee.property) === 'middleware'
  return isMiddleware && list?.type === 'ArrayExpression'
    ? list.elements.flatMap((one) => nameOf(one) ?? [])
    : []
}

export function operationsIn(code: string): DeclaredOperation[] {
  const guards = new Map<string, string | undefined>()
  const operations: DeclaredOperation[] = []
  new Visitor({
    ImportDeclaration({ source, specifiers }) {
      if (source.value !== GUARDS_FILE) return
      for (const one of specifiers)
        if (one.type === 'ImportSpecifier') guards.set(one.local.name, nameOf(one.imported))
    },
    VariableDeclarator({ id, init }) {
      const [first, ...rest] = callsOf(init)
      if (!first || nameOf(first.callee) !== 'createServerFn') return
      operations.push({
        name: nameOf(id) ?? '',
        method: code.slice(first.start, first.end).includes('POST') ? 'POST' : 'GET',
        guard: rest
          .flatMap(middlewareOf)
          .map((name) => guards.get(name))
          .find(Boolean),
      })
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
      filter: { id: { include: /\.tsx?$/, exclude: /node_modules/ }, code: 'createServerFn(' },
      handler(code, id) {
        const unguarded = operationsIn(code).find(({ guard }) => !guard)
        if (!unguarded) return
        const file = relative(this.environment.config.root, id)
        this.error(`${unguarded.name} in ${file} names no guard. Give it one of core/operations/guards.ts.`)
      },
    },
  }
}
