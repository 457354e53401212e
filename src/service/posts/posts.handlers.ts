import type { Handlers } from '#service/feature.ts'
import { postJob } from './create-post.ts'

export const handlers: Handlers = { jobs: [postJob] }
