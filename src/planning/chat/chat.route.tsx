import { createFileRoute } from '@tanstack/react-router'
import { AssistantChatPage } from './AssistantChatPage.tsx'

export const Route = createFileRoute('/chat')({ component: AssistantChatPage })
