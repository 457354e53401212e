/*
 * Subscribes a component to the credits; false holds back the fetch.
 */
import { useQuery } from '@tanstack/react-query'
import { aiCreditsQuery } from './queries.ts'

export const useAiCredits = (enabled = true) => useQuery({ ...aiCreditsQuery(), enabled })
