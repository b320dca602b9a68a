/**
 * Browsers have no credential store. Secrets are therefore encrypted with a key that the browser keeps and
 * no script can read. Without a secure context (HTTPS), secrets are only kept in memory.
 */
const memory = new Map<string, string>();

const resultOf = <T>(pending: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    pending.onsuccess = () => resolve(pending.result);
    pending.onerror = () => reject(pending.error);
  });

async function openStore(mode: IDBTransactionMode) {
  const opening = indexedDB.open('credentials', 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore('secrets');
  const database = await resultOf(opening);
  return database.transaction('secrets', mode).objectStore('secrets');
}

async function encryptionKey(): Promise<CryptoKey> {
  const storedKey = await resultOf<CryptoKey | undefined>((await openStore('readonly')).get('key'));
  if (storedKey) return storedKey;
  const created = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  await resultOf((await openStore('readwrite')).put(created, 'key'));
  return created;
}

const isSecure = () => typeof crypto !== 'undefined' && !!crypto.subtle && !!globalThis.indexedDB;

interface EncryptedSecret {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

export const credentials = {
  async read(key: string): Promise<string | null> {
    if (!isSecure()) return memory.get(key) ?? null;
    const encrypted = await resultOf<EncryptedSecret | undefined>(
      (await openStore('readonly')).get(`secret:${key}`),
    );
    if (!encrypted) return null;
    const decrypted = await crypto.subtle.decrypt(
      { name: 'AES-GCM', iv: encrypted.iv },
      await encryptionKey(),
      encrypted.data,
    );
    return new TextDecoder().decode(decrypted);
  },
  async write(key: string, secret: string): Promise<void> {
    if (!isSecure()) {
      memory.set(key, secret);
      return;
    }
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      await encryptionKey(),
      new TextEncoder().encode(secret),
    );
    await resultOf(
      (await openStore('readwrite')).put({ iv, data } satisfies EncryptedSecret, `secret:${key}`),
    );
  },
  async remove(key: string): Promise<void> {
    memory.delete(key);
    if (isSecure()) await resultOf((await openStore('readwrite')).delete(`secret:${key}`));
  },
};
