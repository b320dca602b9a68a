import axios, { type AxiosProgressEvent } from 'axios';

interface UploadAnswer {
  status: number;
  text: string;
}

export interface UploadControl {
  /** Called with the sent share, from 0 to 1. */
  onProgress?: (share: number) => void;
  /** Aborts the upload. */
  signal?: AbortSignal;
}

export interface UploadOptions extends UploadControl {
  headers: Record<string, string>;
}

const minute = 60_000;

/**
 * Axios options for requests with files. They may take long on slow connections, but are aborted after a
 * minute without progress, because they would block the requests after them.
 */
export function abortWhenStalled({ onProgress, signal }: UploadControl) {
  const controller = new AbortController();
  const abort = () => controller.abort();
  let timer = setTimeout(abort, minute);
  const restartTimer = () => {
    clearTimeout(timer);
    timer = setTimeout(abort, minute);
  };
  signal?.addEventListener('abort', abort);
  return {
    timeout: 0,
    signal: controller.signal,
    onUploadProgress({ loaded, total }: AxiosProgressEvent) {
      restartTimer();
      if (total) onProgress?.(loaded / total);
    },
    onDownloadProgress: restartTimer,
  };
}

/** Posts a form with files. The items of a list are sent as fields with the same name. */
export async function upload(
  address: string,
  fields: Record<string, unknown>,
  { headers, ...control }: UploadOptions,
): Promise<UploadAnswer> {
  const form = new FormData();
  for (const [name, values] of Object.entries(fields))
    for (const value of [values].flat()) form.append(name, value as string | Blob);
  const { status, data } = await axios.post(address, form, {
    ...abortWhenStalled(control),
    headers: { 'Content-Type': 'multipart/form-data', ...headers },
    validateStatus: () => true,
    transformResponse: text => text,
  });
  return { status, text: String(data ?? '') };
}
