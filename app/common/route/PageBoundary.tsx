import { Component, type ReactNode } from 'react'

interface Props {
  onBreak: () => void
  children: ReactNode
}

/** A view that breaks while it is drawn takes its page away, not the whole app. */
export class PageBoundary extends Component<Props, { isBroken: boolean }> {
  override state = { isBroken: false }

  static getDerivedStateFromError() {
    return { isBroken: true }
  }

  override componentDidCatch(error: unknown): void {
    reportError(error)
    this.props.onBreak()
  }

  override render(): ReactNode {
    return this.state.isBroken ? null : this.props.children
  }
}
