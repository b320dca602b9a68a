import { Component, type ReactNode } from 'react';

interface Props {
  /** When this changes, the children are drawn again. */
  of: unknown;
  /** Shown in their place after an error. */
  instead: ReactNode;
  children: ReactNode;
}

/** An error while drawing the children leaves the rest of the app working. */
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
