import { useState } from 'react';
import { connectHistory, currentAddress, updateHistory } from '../../platform/browserHistory';
import { useOnChange } from '../frames/useOnChange';
import { onNavigate } from '../inFront';
import { closeUppermost, uppermost } from '../kit/popups';
import {
  atTabs,
  NavigationService,
  navigator,
  type Params,
  type RouteName,
} from '../NavigationService';
import type { linking } from './linking';

const state = () => (navigator.isReady() ? navigator.getRootState() : undefined);

/** From another tab, back leads to the first one. A popup over the first page takes one back, too. */
function depth() {
  const { routes = [] } = state() ?? {};
  const tabs = routes[0]?.state?.history?.length ?? 1;
  return Math.max(routes.length + tabs - 2, uppermost() ? 1 : 0);
}

function back() {
  if (!closeUppermost()) NavigationService.goBack();
}

/**
 * Opens the page that the browser's address names, and keeps address and page in step. Once all pages were
 * closed, the navigator is a new one, and must be listened to again.
 */
export function useAddress(links: ReturnType<typeof linking>, closings: number) {
  const pageAt = (address: string) => links.getStateFromPath?.(address, links.config);
  const [initialState] = useState(() => pageAt(currentAddress()));
  useOnChange([links, closings], () => {
    const address = () => {
      const now = state();
      return (now && links.getPathFromState?.(now, links.config)) ?? currentAddress();
    };
    function open(asked: string, how: 'push' | 'replace') {
      // An open popup, or the question before a page is left, comes first.
      if (uppermost()) return how === 'replace' ? back() : undefined;
      const page = pageAt(asked)?.routes.at(-1);
      const { name, params } = page?.state?.routes[0] ?? page ?? {};
      if (name) NavigationService[how](name as RouteName, params as Params);
      else if (how === 'replace') back();
    }
    const releases = [
      connectHistory({ address, depth, atTabs, back, open }),
      onNavigate(updateHistory),
    ];
    return () => {
      for (const release of releases) release();
    };
  });
  return { linking: { ...links, enabled: false }, initialState };
}
