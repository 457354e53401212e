import { z } from 'zod'
import { readSettingsFile } from '#service/settings-file.ts'

const weather = z.object({ temp: z.number(), description: z.string().trim().min(1).max(100) })

export type Weather = z.output<typeof weather>

/** No weather service is asked: it is what the settings file says, in every city. */
export const readWeather = (): Weather | undefined => weather.safeParse(readSettingsFile().weather).data
