import { File, Paths } from 'expo-file-system';

/** No part of a name that a server gives may lead out of the folder. */
const safe = (name: string) => name.replace(/[\\/:*?"<>|]+/g, '_');

/** Phones take only addresses that are written to the letter, and few back ends write them so. */
const proper = (address: string) =>
  address.trim().replace(/%(?![\da-f]{2})|[^!-~]+|["<>\\^`{|}]/gi, encodeURIComponent);

/** Fetches an address into a file of this name, over an earlier one; gives the file's place. */
export async function download(address: string, name: string): Promise<string> {
  const file = new File(Paths.cache, safe(name));
  const [head, data] = address.split(',', 2);
  if (data && head?.startsWith('data:')) {
    await file.write(data, { encoding: 'base64' });
    return file.uri;
  }
  const { uri } = await File.downloadFileAsync(proper(address), file, { idempotent: true });
  return uri;
}

/** In bytes. */
export const sizeOf = async (uri: string): Promise<number> => new File(uri).size;

/** A file of this device as one part of a form. */
export const filePart = async (
  uri: string,
  name: string,
  type: string,
): Promise<{ uri: string; name: string; type: string }> => ({
  uri,
  name,
  type,
});
