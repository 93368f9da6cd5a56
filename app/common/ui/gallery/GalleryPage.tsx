import styles from './GalleryPage.module.css'
import type { GallerySection } from './GallerySection.ts'

type Exports = Record<string, GallerySection | GallerySection[]>

const found = import.meta.glob<Exports>(['/common/**/gallery.tsx', '/business/**/gallery.tsx'], {
  eager: true,
})
const sections = Object.values(found).flatMap((file) => Object.values(file).flat())

/** Every component of the kit in its states, for those who build with it. */
export function GalleryPage() {
  return (
    <main className={styles.page}>
      <header className={styles.head}>
        <h1>组件陈列</h1>
        <p>港湾里的光：圆润、通透、从左上方照来</p>
      </header>
      {sections.map(({ title, content }) => (
        <section key={title}>
          <h2>{title}</h2>
          {content}
        </section>
      ))}
    </main>
  )
}
