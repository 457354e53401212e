import { arrangeTools, type Tool } from './tool.ts'
import { useToolFacts } from './use-tool-facts.ts'

/** A file named `*.tool.ts` that exports a `tool` is all it takes to be offered. */
const TOOLS = Object.values(
  import.meta.glob<Tool>('/src/composer/**/*.tool.ts', { eager: true, import: 'tool' }),
)

export const useTools = () => arrangeTools(TOOLS, useToolFacts())
