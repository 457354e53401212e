import { createFileRoute } from '@tanstack/react-router'
import { PostComposer } from './screen/PostComposer.tsx'

export const Route = createFileRoute('/create')({ component: PostComposer })
