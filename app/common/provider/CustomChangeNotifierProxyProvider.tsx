import { type ReactNode, useEffect, useState } from 'react'
import { type ChangeNotifier, type ClassOf, Provide, provideValue, useProvided } from '#platform'

interface Props<T, R> {
  source: ClassOf<T>
  target: ClassOf<R>
  create: () => R
  /** Refreshes the target: at once, then after every change of the source. */
  update: (source: T, target: R) => void
  children: ReactNode
}

/** Provides a model that follows another one. It outlives the view, so nobody releases it here. */
export function CustomChangeNotifierProxyProvider<T extends ChangeNotifier, R>(props: Props<T, R>) {
  const source = useProvided(props.source)
  const [{ target, update, version }] = useState(() => {
    const target = props.create()
    props.update(source, target)
    return { target, update: props.update, version: source.version }
  })
  useEffect(() => {
    const onChange = () => update(source, target)
    if (source.version !== version) onChange()
    return source.addListener(onChange)
  }, [source, target, update, version])
  return <Provide models={[provideValue(props.target, target)]}>{props.children}</Provide>
}
