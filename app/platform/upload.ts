import axios from 'axios';

interface UploadAnswer {
  status: number;
  text: string;
}

export interface UploadOptions {
  headers: Record<string, string>;
  /** Told the share that has left the device, from 0 to 1. */
  onProgress?: (share: number) => void;
}

/** Posts a form with files, several under one name where they are a list; large ones on a slow line may take their time. */
export async function upload(
  address: string,
  fields: Record<string, unknown>,
  { headers, onProgress }: UploadOptions,
): Promise<UploadAnswer> {
  const form = new FormData();
  for (const [name, values] of Object.entries(fields))
    for (const value of [values].flat()) form.append(name, value as string | Blob);
  const { status, data } = await axios.post(address, form, {
    headers: { 'Content-Type': 'multipart/form-data', ...headers },
    timeout: 0,
    validateStatus: () => true,
    transformResponse: text => text,
    onUploadProgress: ({ loaded, total }) => total && onProgress?.(loaded / total),
  });
  return { status, text: String(data ?? '') };
}
