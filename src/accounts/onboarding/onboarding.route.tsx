/*
 * Serves OnboardingPage at the path /onboarding.
 */
import { createFileRoute } from '@tanstack/react-router'
import { OnboardingPage } from './OnboardingPage.tsx'

export const Route = createFileRoute('/onboarding')({ component: OnboardingPage })
