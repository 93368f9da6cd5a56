import type { Channel } from '../SandboxHost.ts'
import { ad } from './ad.ts'
import { alarm } from './alarm.ts'
import { callershow } from './callershow.ts'
import { login } from './login.ts'
import { native } from './native.ts'
import { permission } from './permission.ts'
import { prism } from './prism.ts'
import { tellus } from './tellus.ts'

export const channels: readonly Channel[] = [
  ...login,
  ...native,
  ...permission,
  ...ad,
  ...prism,
  ...tellus,
  ...alarm,
  ...callershow,
]
