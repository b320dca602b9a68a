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

/**
 * How many steps back are possible. From another tab, back leads to the first one. A popup above the first
 * page also takes one step.
 */
function depth() {
  const { routes = [] } = state() ?? {};
  const openedTabs = routes[0]?.state?.history?.length ?? 1;
  return Math.max(routes.length + openedTabs - 2, uppermost() ? 1 : 0);
}

function back() {
  if (!closeUppermost()) NavigationService.goBack();
}

/**
 * Opens the page in the address of the browser, and keeps address and page in sync. After all pages were
 * closed there is a new navigator, so the listeners are added again.
 */
export function useAddress(links: ReturnType<typeof linking>, closings: number) {
  const pageAt = (address: string) => links.getStateFromPath?.(address, links.config);
  const [initialState] = useState(() => pageAt(currentAddress()));
  useOnChange([links, closings], () => {
    const address = () => {
      const currentState = state();
      return (
        (currentState && links.getPathFromState?.(currentState, links.config)) ?? currentAddress()
      );
    };
    function open(newAddress: string, method: 'push' | 'replace') {
      // An open popup has priority, and so has the question before a form is left.
      if (uppermost()) return method === 'replace' ? back() : undefined;
      const page = pageAt(newAddress)?.routes.at(-1);
      const { name, params } = page?.state?.routes[0] ?? page ?? {};
      if (name) NavigationService[method](name as RouteName, params as Params);
      else if (method === 'replace') back();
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
