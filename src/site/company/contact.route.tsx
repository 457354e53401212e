/*
 * Serves the contact page at its English path, /contact.
 */
import { createFileRoute } from '@tanstack/react-router'
import { ContactPage } from './contact/ContactPage.tsx'

export const Route = createFileRoute('/contact')({ component: ContactPage })
