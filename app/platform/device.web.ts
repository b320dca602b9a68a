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
  /** Browsers have no id, so a random one is created and stored. */
  async fingerprint(): Promise<string> {
    const storedId = await keyValueStore.getItem('browserIdentity');
    if (storedId) return storedId;
    const created = Array.from(globalThis.crypto.getRandomValues(new Uint8Array(16)), byte =>
      byte.toString(16).padStart(2, '0'),
    ).join('');
    await keyValueStore.setItem('browserIdentity', created);
    return created;
  },
};
