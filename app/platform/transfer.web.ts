import axios, { type AxiosError } from 'axios';
import { whileMoving } from './upload';

/**
 * Fetches an address; gives a local one, which `album` and `viewer` hand over under the name. What its
 * server lets no script read stays where it is: then the address is the same.
 */
export async function download(address: string, _name: string): Promise<string> {
  try {
    const { data } = await axios.get<Blob>(address, { ...whileMoving({}), responseType: 'blob' });
    // Opened in a tab, it would be a page of the portal: so it is one of no kind that browsers show.
    return URL.createObjectURL(new Blob([data], { type: 'application/octet-stream' }));
  } catch (error) {
    if ((error as AxiosError).code === 'ERR_NETWORK') return address;
    throw error;
  }
}

export const sizeOf = async (uri: string) => (await (await fetch(uri)).blob()).size;

export async function filePart(uri: string, name: string, type: string): Promise<File> {
  const answer = await fetch(uri);
  return new File([await answer.blob()], name, { type });
}
