import type { PickedFile } from '../../../platform/camera';
import {
  abortWhenStalled,
  type UploadControl,
  type UploadOptions,
  upload,
} from '../../../platform/upload';
import type { FileStore } from '../useUploads';

export const failed = '上传失败';

export const asImage = (file: PickedFile) => `data:image/jpeg;base64,${file.base64}`;

/** For requests through the core. The uploader says what has become of them. */
export const onItsWay = (way: UploadControl) => ({ ...abortWhenStalled(way), quiet: true });

/** Says what the reason is a reason for. */
export const explained =
  (store: FileStore): FileStore =>
  (file, way) =>
    store(file, way).catch(({ message }) => {
      if (message?.startsWith(failed)) throw new Error(message);
      throw new Error(message ? `${failed}:${message}` : failed);
    });

/** The answer to a form with files; one that never came or can't be read fails as `otherwise`. */
export async function sendFiles(
  address: string,
  fields: Record<string, unknown>,
  options: UploadOptions,
  otherwise = failed,
) {
  try {
    const { status, text } = await upload(address, fields, options);
    if (status === 200) return JSON.parse(text);
  } catch {
    // The user can't do anything with a parser's or a socket's words.
  }
  throw new Error(otherwise);
}
