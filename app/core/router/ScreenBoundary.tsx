import { Component, type ReactNode } from 'react';
import { Retry } from '../frames/parts';

export const broken = '页面加载失败';

interface Props {
  /** Draws the page anew. */
  again: () => void;
  children: ReactNode;
}

/** A page that breaks is a retry; the rest of the app goes on. */
export class ScreenBoundary extends Component<Props, { broken: boolean }> {
  override state = { broken: false };

  static getDerivedStateFromError() {
    return { broken: true };
  }

  override render() {
    const { again, children } = this.props;
    return this.state.broken ? <Retry message={broken} load={again} /> : children;
  }
}
