import type { Channel } from '../SandboxHost.ts'
import { login } from './login.ts'
import { native } from './native.ts'
import { tellus } from './tellus.ts'

export const channels: readonly Channel[] = [...login, ...native, ...tellus]
