import app from '../../package.json';
import { keyValueStore } from './storage';

const browser = () => {
  const agent = globalThis.navigator?.userAgent ?? '';
  return /(Firefox|Edg|Chrome|Safari)\/([\d.]+)/.exec(agent);
};

export const device = {
  brand: browser()?.[1] ?? 'Web',
  systemVersion: browser()?.[2] ?? '',
  appVersion: app.version,
  buildNumber: '0',
  /** A browser has no id of its own: it gets a random one and keeps it. */
  async fingerprint(): Promise<string> {
    const kept = await keyValueStore.getItem('browserIdentity');
    if (kept) return kept;
    const made = Array.from(globalThis.crypto.getRandomValues(new Uint8Array(16)), byte =>
      byte.toString(16).padStart(2, '0'),
    ).join('');
    await keyValueStore.setItem('browserIdentity', made);
    return made;
  },
};
