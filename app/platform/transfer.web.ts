import axios, { type AxiosError } from 'axios';
import { abortWhenStalled } from './upload';

/**
 * Downloads a file and returns its local address, for `album` and `viewer`. Returns the original address if
 * the server doesn't let scripts read the file.
 */
export async function download(address: string, _name: string): Promise<string> {
  try {
    const { data } = await axios.get<Blob>(address, {
      ...abortWhenStalled({}),
      responseType: 'blob',
    });
    // With this type no browser shows the file in a tab, where it would run with the portal's rights.
    return URL.createObjectURL(new Blob([data], { type: 'application/octet-stream' }));
  } catch (error) {
    if ((error as AxiosError).code === 'ERR_NETWORK') return address;
    throw error;
  }
}

export const sizeOf = async (uri: string) => (await (await fetch(uri)).blob()).size;

export async function filePart(uri: string, name: string, type: string): Promise<File> {
  const response = await fetch(uri);
  return new File([await response.blob()], name, { type });
}
