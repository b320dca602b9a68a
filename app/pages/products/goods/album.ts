import { saveImageToAlbum } from '../../../ComponentLibrary';

/** Keeps a picture of a product on the phone. */
export const keepProductPicture = (url: string) =>
  saveImageToAlbum(url, '读取相册权限，保存图片到本地');
