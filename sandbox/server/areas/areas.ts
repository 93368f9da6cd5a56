/*
 * Gathers the route groups of the server into one read-only list. Each entry is a function that
 * registers its own routes on the server it is given, so an area has to be both imported here and
 * entered in the list.
 */
import type { Area } from '../World.ts'
import { alarm } from './alarm.ts'
import { chat } from './chat.ts'
import { community } from './community.ts'
import { home } from './home.ts'
import { invite } from './invite.ts'
import { login } from './login.ts'
import { lottery } from './lottery.ts'
import { makers } from './makers.ts'
import { mall } from './mall.ts'
import { objects } from './objects.ts'
import { starRank } from './starRank.ts'
import { starTeam } from './starTeam.ts'
import { task } from './task.ts'
import { user } from './user.ts'
import { video } from './video.ts'
import { wallpaper } from './wallpaper.ts'
import { welfare } from './welfare.ts'

export const areas: readonly Area[] = [
  login,
  makers,
  user,
  invite,
  objects,
  alarm,
  video,
  wallpaper,
  home,
  chat,
  community,
  task,
  starRank,
  starTeam,
  mall,
  lottery,
  welfare,
]
