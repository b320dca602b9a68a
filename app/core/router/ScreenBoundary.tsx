import { Component, type ReactNode } from 'react';
import { Retry } from '../frames/parts';

interface Props {
  /** Draws the page anew. */
  again: () => void;
  children: ReactNode;
}

/** A page that breaks, or whose code can't be fetched, is a retry; the rest of the app goes on. */
export class ScreenBoundary extends Component<Props, { broken: boolean }> {
  override state = { broken: false };

  static getDerivedStateFromError() {
    return { broken: true };
  }

  override render() {
    const { again, children } = this.props;
    return this.state.broken ? <Retry message="页面加载失败" load={again} /> : children;
  }
}
