/**
 * A browser has no credential store, but it keeps a key that no script can read out: secrets are
 * stored encrypted with it. Where the page has no secure context they live in memory only.
 */
const memory = new Map<string, string>();

const request = <T>(asked: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    asked.onsuccess = () => resolve(asked.result);
    asked.onerror = () => reject(asked.error);
  });

async function vault(mode: IDBTransactionMode) {
  const opening = indexedDB.open('credentials', 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore('secrets');
  const database = await request(opening);
  return database.transaction('secrets', mode).objectStore('secrets');
}

async function ownKey(): Promise<CryptoKey> {
  const kept = await request<CryptoKey | undefined>((await vault('readonly')).get('key'));
  if (kept) return kept;
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  await request((await vault('readwrite')).put(made, 'key'));
  return made;
}

const secure = () => typeof crypto !== 'undefined' && !!crypto.subtle && !!globalThis.indexedDB;

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

export const credentials = {
  async read(key: string): Promise<string | null> {
    if (!secure()) return memory.get(key) ?? null;
    const sealed = await request<Sealed | undefined>(
      (await vault('readonly')).get(`secret:${key}`),
    );
    if (!sealed) return null;
    const open = await crypto.subtle.decrypt(
      { name: 'AES-GCM', iv: sealed.iv },
      await ownKey(),
      sealed.data,
    );
    return new TextDecoder().decode(open);
  },
  async write(key: string, secret: string): Promise<void> {
    if (!secure()) {
      memory.set(key, secret);
      return;
    }
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      await ownKey(),
      new TextEncoder().encode(secret),
    );
    await request((await vault('readwrite')).put({ iv, data } satisfies Sealed, `secret:${key}`));
  },
  async remove(key: string): Promise<void> {
    memory.delete(key);
    if (secure()) await request((await vault('readwrite')).delete(`secret:${key}`));
  },
};
