import { md5 } from '@noble/hashes/legacy.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { sizeOf } from '../../../platform/transfer';

export const getFileName = (path: string) => path.slice(path.lastIndexOf('/') + 1) || 'filename';

/** The file types that the shop's site accepts, in exactly these spellings. */
const videos = ' mp4 avi wmv MP4 AVI WMV MOV mov mkv ';
const pictures = ' jpeg jpg JPG bmp BMP mpg MPG mpeg MPEG tis TIS png PNG gif webp ';

/** 2: a video, 1: a picture, 0: neither. */
export function checkFile(name: string): 0 | 1 | 2 {
  const [, extension] = /\.([^.\s]+)$/.exec(name) ?? [];
  if (!extension) return 0;
  if (videos.includes(` ${extension} `)) return 2;
  return pictures.includes(` ${extension} `) ? 1 : 0;
}

export const bytesToMB = (bytes: number) => bytes / 1024 / 1024;

/** The size of a file on this device, in MB. */
export const getFileSize = async (uri: string) => bytesToMB(await sizeOf(uri));

type SettledPromise<T> = { state: 'fulfilled'; value: T } | { state: 'rejected'; reason: unknown };

/** Like `Promise.allSettled`, but with `state` instead of `status`. */
export const PromiseHelperAllSettled = async <T>(
  promises: Promise<T>[],
): Promise<SettledPromise<T>[]> =>
  (await Promise.allSettled(promises)).map(
    ({ status, ...result }) => ({ state: status, ...result }) as SettledPromise<T>,
  );

/** The signature that proves to the partner that an upload comes from this app. */
export const signUploadQuery = (query: string, key: string) =>
  btoa(String.fromCharCode(...md5(utf8ToBytes(query + key))));
