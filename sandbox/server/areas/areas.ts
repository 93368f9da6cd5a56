import type { Hono } from 'hono'
import type { World } from '../World.ts'
import { login } from './login.ts'
import { user } from './user.ts'

/** The endpoints of one area of the server. */
export type Area = (server: Hono, world: World) => void

export const areas: readonly Area[] = [login, user]
