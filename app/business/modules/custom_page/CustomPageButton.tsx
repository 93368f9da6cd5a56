import type { CSSProperties } from 'react'
import { ReportHolder } from '#business/report/ReportHolder.ts'
import type { RoutePath } from '#common/route/RoutePath.ts'
import { RouteToPage } from '#common/route/RouteToPage.ts'
import { ListViewWithMargin } from '#common/ui/list/ListViewWithMargin.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import { hostPort } from '#platform'
import { K } from '#resources/lang/K.ts'
import styles from './CustomPageButton.module.css'
import { CustomPageFont } from './CustomPageFont.ts'

interface ButtonModel {
  icon: string
  title: string
  titleColor: string
  /** Of the scenery behind the icon: sky from light to dark, far waves, near waves. */
  scene: readonly [string, string, string, string]
  route: RoutePath
  report: () => void
}

const buttons = (): ButtonModel[] => [
  {
    icon: 'custom_page_call_btn',
    title: K.custom_page_call_btn,
    titleColor: '#795aff',
    scene: ['#f4effd', '#ddd0ff', '#c9b8ff', '#a48cf5'],
    route: '/call_show/main',
    report: () => ReportHolder.customPageReport.clickCallShow(),
  },
  {
    icon: 'custom_page_alarm_btn',
    title: K.custom_page_alarm_btn,
    titleColor: '#ff689f',
    scene: ['#ffedf3', '#ffd3e1', '#ffc2d6', '#ff9bbe'],
    route: '/alarm_clock/main',
    report: () => ReportHolder.customPageReport.clickAlarm(),
  },
  {
    icon: 'custom_page_wallpaper_btn',
    title: K.custom_page_wallpaper_btn,
    titleColor: '#4cbff4',
    scene: ['#eaf6ff', '#c9e8fc', '#b5e1fb', '#86ccf6'],
    route: '/wallpaper/main',
    report() {
      ReportHolder.wallpaperMain().setSource(2)
      ReportHolder.customPageReport.clickWallpaper()
    },
  },
]

/** The entries to what a fan can dress the phone with. An iPhone lets no app show a video over its calls. */
export function CustomPageButton() {
  const offered = buttons().filter(
    ({ route }) => route !== '/call_show/main' || hostPort().platform !== 'ios',
  )
  return (
    <div className={styles.row}>
      <ListViewWithMargin
        itemCount={offered.length}
        itemBuilder={(index) => <EntryCard button={offered[index]} />}
        marginLeft={12}
        marginRight={12}
        separator={8}
      />
    </div>
  )
}

function EntryCard({ button }: { button: ButtonModel }) {
  const { icon, title, titleColor, scene, route, report } = button
  const [light, dark, far, near] = scene
  const open = () => {
    report()
    RouteToPage.toPage(route)
  }
  return (
    <button type="button" className={styles.card} onClick={open}>
      <span className={styles.scene} style={{ '--light': light, '--dark': dark } as CSSProperties}>
        <svg viewBox="0 0 140 73" aria-hidden="true">
          <circle cx="106" cy="44" r="25" fill="#fff" opacity=".62" />
          <path d="M0 52q17.5-9 35 0t35 0t35 0t35 0V73H0z" fill={far} opacity=".5" />
          <path d="M-14 61q17.5-8 35 0t35 0t35 0t35 0t35 0V73H-14z" fill={near} opacity=".45" />
        </svg>
        <Picture name={icon} width={50} />
      </span>
      <span className={styles.title} style={CustomPageFont.customPageButton(titleColor)}>
        {title}
      </span>
    </button>
  )
}
