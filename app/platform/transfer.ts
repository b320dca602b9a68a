import { File, Paths } from 'expo-file-system';

/** File names from a server must not lead out of the folder. */
const safe = (name: string) => name.replace(/[\\/:*?"<>|]+/g, '_');

/** Phones accept only fully encoded addresses, and few back ends encode theirs. */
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
