import { useEffect } from 'react';
import { onReturn } from '../platform/appState';
import { device } from '../platform/device';
import { updates } from '../platform/updates';
import { backEnd } from './backEnd';
import { isPopupOpen } from './kit/popups';
import { atTabs } from './NavigationService';
import { isIOS, isWeb } from './PlatformFlags';
import { settings } from './settings';

export const deploymentKey = isIOS ? settings.updateKeyIos : settings.updateKeyAndroid;

/** 1: a is newer, -1: a is older, 0: equal. One further part alone (3.2 and 3.2.1) makes no difference. */
export function compareVerion(a?: string, b?: string): 1 | 0 | -1 {
  if (!a || !b) return a ? 1 : b ? -1 : 0;
  const [first, second] = [a.split('.').map(Number), b.split('.').map(Number)];
  const shorter = Math.min(first.length, second.length);
  for (let at = 0; at < shorter; at++) {
    const difference = (first[at] ?? 0) - (second[at] ?? 0);
    if (difference) return difference > 0 ? 1 : -1;
  }
  const longer = first.length - second.length;
  return Math.abs(longer) > 1 ? (longer > 0 ? 1 : -1) : 0;
}

/** The newest published version of the app for this platform. */
export async function publishedVersion(quiet = true) {
  const answer = await backEnd.appVersionnd_POST(
    { apptype: isIOS ? 'ios' : 'android' },
    { quiet, verification: ({ code0 }) => (code0 === 0 ? '' : `code0:${code0}`) },
  );
  return answer?.info;
}

/**
 * Whether a restart would close a form or a question. The app also comes back to the front after a photo
 * for one.
 */
const isUsed = () => !atTabs() || isPopupOpen();

/**
 * A silent update takes effect at once, unless the app itself is outdated. The restart waits until it is
 * downloaded.
 */
export async function getupdate() {
  if (isWeb) return;
  const published = await publishedVersion();
  if (compareVerion(device.appVersion, published?.version) === -1) return;
  const waiting = await updates.check(deploymentKey);
  const silent = waiting?.installed && waiting.description?.endsWith(' ');
  if (silent && !isUsed()) await updates.restart();
}

/** Looks for silent updates whenever the app comes back from the background. */
export function UpdateRestart() {
  useEffect(() => onReturn(() => getupdate().catch(() => {})), []);
  return null;
}
