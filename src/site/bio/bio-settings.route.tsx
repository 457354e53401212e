import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { addressOf } from '#core/operations/first-read.ts'
import { BioScreen } from './editor/BioScreen.tsx'
import { getBioSettings } from './operations.ts'

export const Route = createFileRoute('/bio')({
  component: BioScreen,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(getBioSettings)) },
})
