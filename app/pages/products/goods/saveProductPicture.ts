import { saveImageToAlbum } from '../../../ComponentLibrary';

export const saveProductPicture = (url: string) =>
  saveImageToAlbum(url, '读取相册权限，保存图片到本地');
