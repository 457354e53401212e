import { createFileRoute } from '@tanstack/react-router'
import { ProfilePage } from './ProfilePage.tsx'

export const Route = createFileRoute('/profil')({ component: ProfilePage })
