import { Component, type ReactNode } from 'react';

interface Props {
  /** When this changes, the children are drawn again. */
  resetKey: unknown;
  /** Shown in their place after an error. */
  fallback: ReactNode;
  children: ReactNode;
}

/** An error while drawing the children leaves the rest of the app working. */
export class ErrorBoundary extends Component<Props, { broken: boolean }> {
  override state = { broken: false };

  static getDerivedStateFromError() {
    return { broken: true };
  }

  override componentDidUpdate({ resetKey }: Props) {
    if (this.state.broken && resetKey !== this.props.resetKey) this.setState({ broken: false });
  }

  override render() {
    return this.state.broken ? this.props.fallback : this.props.children;
  }
}
