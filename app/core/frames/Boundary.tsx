import { Component, type ReactNode } from 'react';

interface Props {
  /** What it draws: with another of these it tries anew. */
  of: unknown;
  /** Stands in its place once it has broken. */
  instead: ReactNode;
  children: ReactNode;
}

/** What breaks here takes nothing else of the app with it. */
export class Boundary extends Component<Props, { broken: boolean }> {
  override state = { broken: false };

  static getDerivedStateFromError() {
    return { broken: true };
  }

  override componentDidUpdate({ of }: Props) {
    if (this.state.broken && of !== this.props.of) this.setState({ broken: false });
  }

  override render() {
    return this.state.broken ? this.props.instead : this.props.children;
  }
}
