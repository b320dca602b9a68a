import { NoAnswer } from '../../../core/request/answers';
import type { PickedFile } from '../../../platform/camera';
import {
  abortWhenStalled,
  type UploadControl,
  type UploadOptions,
  upload,
} from '../../../platform/upload';
import type { FileStore } from '../useUploads';

export const failedText = '上传失败';

export const asImage = (file: PickedFile) => `data:image/jpeg;base64,${file.base64}`;

/** Options for requests with `ask`. The uploader shows their failures itself. */
export const uploadOptions = (control: UploadControl) => ({
  ...abortWhenStalled(control),
  quiet: true,
});

/** Begins the message of a failure with "上传失败". */
export const withPrefix =
  (store: FileStore): FileStore =>
  (file, control) =>
    store(file, control).catch(error => {
      const { message } = error;
      const Failure = error instanceof NoAnswer ? NoAnswer : Error;
      if (message?.startsWith(failedText)) throw new Failure(message);
      throw new Failure(message ? `${failedText}:${message}` : failedText);
    });

/**
 * Uploads a form with files, and returns the answer. Throws `fallbackMessage` if there is no readable answer,
 * or if the file was refused, for instance because it is too large.
 */
export async function sendFiles(
  address: string,
  fields: Record<string, unknown>,
  options: UploadOptions,
  fallbackMessage = failedText,
) {
  let isRefused = false;
  try {
    const { status, text } = await upload(address, fields, options);
    if (status === 200) return JSON.parse(text);
    isRefused = status >= 400 && status < 500;
  } catch {
    // Messages of parsers and sockets don't help users.
  }
  throw isRefused ? new Error(fallbackMessage) : new NoAnswer(fallbackMessage);
}
