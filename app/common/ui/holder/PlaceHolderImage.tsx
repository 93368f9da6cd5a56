import { LoadingHolder } from './LoadingHolder.tsx'

/** Stands in place of a whole row's picture; the ratio is width to height. */
export function PlaceHolderImage({ aspectRatio, imageSize }: { aspectRatio: number; imageSize: number }) {
  return (
    <div style={{ aspectRatio }}>{LoadingHolder.makeDefault({ width: imageSize, height: imageSize })}</div>
  )
}
