import { File, Paths } from 'expo-file-system';

/** A file name from a server must not lead out of the folder. */
const safeName = (name: string) => name.replace(/[\\/:*?"<>|]+/g, '_');

/** Phones only accept fully encoded addresses, but few back ends encode theirs. */
const encodeAddress = (address: string) =>
  address.trim().replace(/%(?![\da-f]{2})|[^!-~]+|["<>\\^`{|}]/gi, encodeURIComponent);

/** Downloads to a file with this name, replacing an earlier one, and returns its local address. */
export async function download(address: string, name: string): Promise<string> {
  const file = new File(Paths.cache, safeName(name));
  const [head, data] = address.split(',', 2);
  if (data && head?.startsWith('data:')) {
    await file.write(data, { encoding: 'base64' });
    return file.uri;
  }
  const { uri } = await File.downloadFileAsync(encodeAddress(address), file, { idempotent: true });
  return uri;
}

/** File size in bytes. */
export const sizeOf = async (uri: string): Promise<number> => new File(uri).size;

/** A local file as a field of a form. */
export const filePart = async (
  uri: string,
  name: string,
  type: string,
): Promise<{ uri: string; name: string; type: string }> => ({
  uri,
  name,
  type,
});
