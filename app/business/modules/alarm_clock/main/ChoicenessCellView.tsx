/*
 * Draws a short strip of albums with a button that leads to the full collection. The page above
 * passes the albums in, and this view keeps no state. A tap on a cover or on the button opens a
 * page whose code is imported at that moment, and sends a report.
 */
import type { Album } from '#business/bean/alarm_clock/Album.ts'
import { lumaroo_alarm_list } from '#business/report/alarm_clock/lumaroo_alarm_list.ts'
import { RouteManager } from '#common/route/RouteManager.ts'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { Picture } from '#common/ui/Picture.tsx'
import styles from './ChoicenessCellView.module.css'

/**
 * An upper limit: of five albums the first three are drawn, of two both.
 */
const shown = 3

/** The first albums, and the way to all of them. */
export function ChoicenessCellView({ albums }: { albums: readonly Album[] }) {
  return (
    <section className={styles.strip}>
      <header>
        <Picture name="alarm_choiceness_ic" width={20} />
        <h2>明星合集</h2>
        <button type="button" className={styles.more} onClick={openAll}>
          更多
        </button>
      </header>
      <div className={styles.albums}>
        {albums.slice(0, shown).map((album) => (
          <button key={album.id} type="button" onClick={() => openAlbum(album)}>
            <ImageExt url={album.coverImg} className={styles.cover} radius={8} loadingDefaultSize={60} />
            <span>{album.name}</span>
          </button>
        ))}
      </div>
    </section>
  )
}

function openAll(): void {
  RouteManager.instance.open({ load: () => import('../albums/AlbumPage.tsx') }, {})
  lumaroo_alarm_list.reportAll(9)
}

function openAlbum(album: Album): void {
  const { id, name } = album
  // An album without an id is still reported, with collection_id undefined and its title.
  lumaroo_alarm_list.reportAll(2, { collection_id: id?.toString(), collection_title: name })
  // The album itself goes along as a parameter, not just its id.
  RouteManager.instance.open({ load: () => import('../albums/StarAlbumPage.tsx') }, { album, source: 1 })
}
