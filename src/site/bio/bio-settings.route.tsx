import { createFileRoute } from '@tanstack/react-router'
import { BioScreen } from './editor/BioScreen.tsx'

export const Route = createFileRoute('/bio')({ component: BioScreen })
