import { Toast } from '../core/kit';
import { album } from '../platform/album';
import { download } from '../platform/transfer';
import { offerBeside } from './openBeside';
import { allow } from './permission';

interface AlbumTexts {
  extension: string;
  success: string;
  failure: string;
}

/** Brings a picture or video into the phone's album and tells how it went. */
export async function keepInAlbum(address: string, said: AlbumTexts): Promise<boolean> {
  const name = `${Date.now()}.${said.extension}`;
  const file = await download(address, name).catch(() => undefined);
  if (!file) {
    Toast.fail('没有访问外部存储权限!');
    return false;
  }
  if (file === address) {
    await offerBeside(address, '浏览器无法直接保存，请打开后长按保存');
    return false;
  }
  try {
    await album.save(file, name);
  } catch {
    Toast.fail(said.failure);
    return false;
  }
  Toast.success(said.success);
  return true;
}

const picture = { extension: 'png', success: '保存成功!', failure: '保存失败!' };

/**
 * Saves a picture, by its address or as a data address, after asking for the album; `why` is the
 * reason that Android users read first. True once it is in the album.
 */
export async function saveImageToAlbum(address: string, why?: string): Promise<boolean> {
  const allowed = await allow('PHOTO_LIBRARY', why);
  return allowed && keepInAlbum(address, picture);
}
