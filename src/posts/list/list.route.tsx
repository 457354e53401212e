import { createFileRoute } from '@tanstack/react-router'
import { PostsListPage } from './PostsListPage.tsx'

export const Route = createFileRoute('/posts/')({ component: PostsListPage })
