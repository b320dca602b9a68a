import { Toast } from '../core/kit';
import { album } from '../platform/album';
import { download } from '../platform/transfer';
import { offerNewWindow } from './openExternalPage';
import { allow } from './permission';

interface AlbumTexts {
  extension: string;
  success: string;
  failure: string;
}

/** Saves a picture or video in the phone's album, and shows whether it worked. */
export async function saveToAlbum(address: string, texts: AlbumTexts): Promise<boolean> {
  const name = `${Date.now()}.${texts.extension}`;
  const file = await download(address, name).catch(() => undefined);
  if (!file) {
    Toast.fail('没有访问外部存储权限!');
    return false;
  }
  if (file === address) {
    await offerNewWindow(address, '浏览器无法直接保存，请打开后长按保存');
    return false;
  }
  try {
    await album.save(file, name);
  } catch {
    Toast.fail(texts.failure);
    return false;
  }
  Toast.success(texts.success);
  return true;
}

const pictureTexts = { extension: 'png', success: '保存成功!', failure: '保存失败!' };

/**
 * Asks for permission, and saves a picture in the album. `address`: a URL or data URL; `reason`: the text
 * that Android users see first. Resolves with true if the picture was saved.
 */
export async function saveImageToAlbum(address: string, reason?: string): Promise<boolean> {
  const isAllowed = await allow('PHOTO_LIBRARY', reason);
  return isAllowed && saveToAlbum(address, pictureTexts);
}
