import { createFileRoute } from '@tanstack/react-router'
import { PostDetailPage } from './PostDetailPage.tsx'

export const Route = createFileRoute('/posts/$id')({ component: PostDetailPage })
