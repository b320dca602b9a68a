import { Component, type ReactNode } from 'react';

interface Props {
  /** When this changes, the children are rendered again. */
  resetKey: unknown;
  fallback: ReactNode;
  children: ReactNode;
}

/** Keeps the rest of the app working if the children fail to render. */
export class ErrorBoundary extends Component<Props, { hasError: boolean }> {
  override state = { hasError: false };

  static getDerivedStateFromError() {
    return { hasError: true };
  }

  override componentDidUpdate({ resetKey }: Props) {
    if (this.state.hasError && resetKey !== this.props.resetKey) this.setState({ hasError: false });
  }

  override render() {
    return this.state.hasError ? this.props.fallback : this.props.children;
  }
}
