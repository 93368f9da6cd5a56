import { useState } from 'react'
import { Chip } from '../gallery/Chip.tsx'
import type { GallerySection } from '../gallery/GallerySection.ts'
import { Screen } from '../gallery/Screen.tsx'
import { type AnimationName, stillFrames } from './loadAnimation.ts'
import { PackedAnimation } from './PackedAnimation.tsx'

function Animations() {
  const [name, setName] = useState<AnimationName>('slide')
  return (
    <>
      <Screen height={420}>
        <div style={{ height: '100%', background: 'linear-gradient(160deg, var(--night), #7a4fd0)' }}>
          <PackedAnimation
            key={name}
            name={name}
            loop
            covers={name === 'fireworks' || name === 'score'}
            style={{ height: '100%' }}
          />
        </div>
      </Screen>
      <div style={{ display: 'flex', flexWrap: 'wrap', gap: 8, marginTop: 10 }}>
        {(Object.keys(stillFrames) as AnimationName[]).map((each) => (
          <Chip key={each} isChosen={each === name} onClick={() => setName(each)}>
            {each}
          </Chip>
        ))}
      </div>
    </>
  )
}

export const gallery: GallerySection[] = [{ title: '动画', content: <Animations /> }]
