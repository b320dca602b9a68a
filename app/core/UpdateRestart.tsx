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

/** 1: a is newer, -1: a is older, 0: equal. A single additional part (3.2 and 3.2.1) makes no difference. */
export function compareVerion(a?: string, b?: string): 1 | 0 | -1 {
  if (!a || !b) return a ? 1 : b ? -1 : 0;
  const [aParts, bParts] = [a.split('.').map(Number), b.split('.').map(Number)];
  const shorter = Math.min(aParts.length, bParts.length);
  for (let index = 0; index < shorter; index++) {
    const difference = (aParts[index] ?? 0) - (bParts[index] ?? 0);
    if (difference) return difference > 0 ? 1 : -1;
  }
  const lengthDifference = aParts.length - bParts.length;
  return Math.abs(lengthDifference) > 1 ? (lengthDifference > 0 ? 1 : -1) : 0;
}

export async function publishedVersion(quiet = true) {
  const answer = await backEnd.appVersionnd_POST(
    { apptype: isIOS ? 'ios' : 'android' },
    { quiet, verification: ({ code0 }) => (code0 === 0 ? '' : `code0:${code0}`) },
  );
  return answer?.info;
}

/**
 * Whether a restart would close a form or a question. The app also returns to the front after a photo for a
 * form.
 */
const isInUse = () => !atTabs() || isPopupOpen();

/** Restarts the app if a silent update is downloaded, unless the app itself is outdated. */
export async function getupdate() {
  if (isWeb) return;
  const publishedApp = await publishedVersion();
  if (compareVerion(device.appVersion, publishedApp?.version) === -1) return;
  const update = await updates.check(deploymentKey);
  const silent = update?.installed && update.description?.endsWith(' ');
  if (silent && !isInUse()) await updates.restart();
}

/** Looks for silent updates whenever the app comes back from the background. */
export function UpdateRestart() {
  useEffect(() => onReturn(() => getupdate().catch(() => {})), []);
  return null;
}
