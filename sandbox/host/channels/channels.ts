import type { Channel } from '../SandboxHost.ts'
import { login } from './login.ts'
import { tellus } from './tellus.ts'

export const channels: readonly Channel[] = [...login, ...tellus]
