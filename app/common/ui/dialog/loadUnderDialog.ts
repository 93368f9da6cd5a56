import { LoadingWidget } from './LoadingWidget.tsx'

/** A dialog over the page says that something loads, unless it is quick. The fan may send it away; the load goes on. */
export const loadUnderDialog = <T>(load: Promise<T>): Promise<T> =>
  new LoadingWidget({ onCancel: () => {}, after: 200 }).during(load)
