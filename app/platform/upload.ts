import axios, { type AxiosProgressEvent } from 'axios';

interface UploadAnswer {
  status: number;
  text: string;
}

/** How a file goes out. */
export interface UploadWay {
  /** Called with the sent share, from 0 to 1. */
  onProgress?: (share: number) => void;
  /** Aborts the upload. */
  signal?: AbortSignal;
}

export interface UploadOptions extends UploadWay {
  headers: Record<string, string>;
}

const minute = 60_000;

/**
 * For requests that carry files. Large ones may take long on a slow connection, but one that has sent
 * nothing for a minute is aborted: it would block all that follow.
 */
export function whileMoving({ onProgress, signal }: UploadWay) {
  const stop = new AbortController();
  const end = () => stop.abort();
  let rest = setTimeout(end, minute);
  const moved = () => {
    clearTimeout(rest);
    rest = setTimeout(end, minute);
  };
  signal?.addEventListener('abort', end);
  return {
    timeout: 0,
    signal: stop.signal,
    onUploadProgress({ loaded, total }: AxiosProgressEvent) {
      moved();
      if (total) onProgress?.(loaded / total);
    },
    onDownloadProgress: moved,
  };
}

/** Posts a form with files, several under one name where they are a list. */
export async function upload(
  address: string,
  fields: Record<string, unknown>,
  { headers, ...way }: UploadOptions,
): Promise<UploadAnswer> {
  const form = new FormData();
  for (const [name, values] of Object.entries(fields))
    for (const value of [values].flat()) form.append(name, value as string | Blob);
  const { status, data } = await axios.post(address, form, {
    ...whileMoving(way),
    headers: { 'Content-Type': 'multipart/form-data', ...headers },
    validateStatus: () => true,
    transformResponse: text => text,
  });
  return { status, text: String(data ?? '') };
}
