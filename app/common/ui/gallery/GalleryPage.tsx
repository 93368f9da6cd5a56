import styles from './GalleryPage.module.css'
import type { GallerySection } from './GallerySection.ts'

const found = import.meta.glob<GallerySection[]>(['/common/**/gallery.tsx', '/business/**/gallery.tsx'], {
  eager: true,
  import: 'gallery',
})

/** Every component of the kit in its states, for those who build with it. */
export function GalleryPage() {
  return (
    <main className={styles.page}>
      <header className={styles.head}>
        <h1>组件陈列</h1>
        <p>港湾里的光：圆润、通透、从左上方照来</p>
      </header>
      {Object.values(found)
        .flat()
        .map(({ title, content }) => (
          <section key={title}>
            <h2>{title}</h2>
            {content}
          </section>
        ))}
    </main>
  )
}
