/** Fetches an address; gives a local one, which `album` and `viewer` hand over under the name. */
export async function download(address: string, _name: string): Promise<string> {
  let answer: Response;
  try {
    answer = await fetch(address);
  } catch {
    // Other servers may keep scripts from reading it; the browser itself can still fetch it.
    return address;
  }
  if (!answer.ok) throw new Error(`${answer.status}`);
  // Opened in a tab, it would be a page of the portal: so it is one of no kind that browsers show.
  return URL.createObjectURL(new Blob([await answer.blob()], { type: 'application/octet-stream' }));
}

export const sizeOf = async (uri: string) => (await (await fetch(uri)).blob()).size;

export async function filePart(uri: string, name: string, type: string): Promise<File> {
  const answer = await fetch(uri);
  return new File([await answer.blob()], name, { type });
}
