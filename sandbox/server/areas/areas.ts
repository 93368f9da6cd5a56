import type { Hono } from 'hono'
import type { World } from '../World.ts'
import { alarm } from './alarm.ts'
import { chat } from './chat.ts'
import { home } from './home.ts'
import { login } from './login.ts'
import { objects } from './objects.ts'
import { task } from './task.ts'
import { user } from './user.ts'
import { video } from './video.ts'
import { wallpaper } from './wallpaper.ts'

/** The endpoints of one area of the server. */
export type Area = (server: Hono, world: World) => void

export const areas: readonly Area[] = [login, user, objects, alarm, video, wallpaper, home, chat, task]
