import { createFileRoute } from '@tanstack/react-router'
import { OnboardingWizard } from './OnboardingWizard.tsx'

export const Route = createFileRoute('/onboarding')({ component: OnboardingWizard })
