import type { Channel } from '../SandboxHost.ts'
import { tellus } from './tellus.ts'

export const channels: readonly Channel[] = [...tellus]
