import { allow, choose, confirm, Permissions, Toast } from '../../../ComponentLibrary';
import { HostConfig } from '../../../core/HostConfig';
import { isAndroid } from '../../../core/PlatformFlags';
import { messageOf, ShownError } from '../../../core/ShownError';
import { settings } from '../../../core/settings';
import { album } from '../../../platform/album';
import { camera, type PickedFile, type PickOptions } from '../../../platform/camera';
import { download, filePart } from '../../../platform/transfer';
import { upload } from '../../../platform/upload';
import {
  bytesToMB,
  checkFile,
  getFileName,
  getFileSize,
  PromiseHelperAllSettled,
  signUploadQuery,
} from './files';

interface Limits {
  numLimit?: number;
  /** In MB. */
  sizeLimit?: number;
  /** In seconds. */
  timeLimit?: number;
}

interface UploadRequest {
  id?: unknown;
  /** 1: pictures, 2: videos, 3: both. */
  type?: number;
  /** 1: out of the album, otherwise with the camera. */
  actionType?: number;
  token?: string;
  imgConfig?: Limits;
  videoConfig?: Limits;
}

/** Fractions of a second are ignored. */
function isShortEnough({ length = 0 }: PickedFile, maxSeconds: number): boolean {
  if (Math.floor(length) <= maxSeconds) return true;
  Toast.info(`视频时长不能超过${maxSeconds}秒`);
  return false;
}

/** Lets the user choose files from the album. Those that exceed a limit are left out, with a message. */
async function chooseFiles({ type, imgConfig, videoConfig }: UploadRequest) {
  const wantsPictures = Number(type) === 1;
  const { numLimit, sizeLimit } = { ...(wantsPictures ? imgConfig : videoConfig) };
  const maxSeconds = Number(videoConfig?.timeLimit) || 120;
  const files = await camera.choose({
    kind: wantsPictures ? 'pictures' : 'videos',
    maxCount: Number(numLimit) || (wantsPictures ? 7 : 1),
    quality: 0.3,
  });
  const fits = (file: PickedFile) => {
    const megabytes = bytesToMB(file.size ?? 0);
    if (!Number(sizeLimit) || megabytes <= Number(sizeLimit))
      return isShortEnough(file, maxSeconds);
    Toast.info(`文件大小不能超过${sizeLimit}M，当前文件大小为${megabytes}M`);
    return false;
  };
  return files.length ? files.filter(fits) : undefined;
}

/** Requests permission for the camera. After a refusal, the app explains it and offers another try. */
const requestCamera = (): Promise<boolean> =>
  Permissions.CAMERA().then(
    () => true,
    async ({ code }) => {
      const wantsRetry = await confirm({
        title: '“澜岳岚隼”要获取你的图片信息',
        content: '你的图片信息将要被“澜岳岚隼”进行效果展示',
        ok: '允许',
        cancel: '不允许',
      });
      if (wantsRetry && code !== Permissions.RESULTS.BLOCKED) return requestCamera();
      if (wantsRetry) Permissions.openSettings();
      return false;
    },
  );

/** Android's camera takes either pictures or videos, so the user has to choose. */
const chooseMedium = (type: unknown) =>
  Number(type) === 3 && isAndroid ? choose('请选择', ['拍照', '录像']) : `${type}`;

const kinds: Record<string, PickOptions['kind']> = { 2: 'videos', 录像: 'videos', 3: 'both' };

async function takeFile({ type, imgConfig, videoConfig }: UploadRequest) {
  if (!(await requestCamera())) return undefined;
  const medium = await chooseMedium(type);
  if (!medium) return undefined;
  const maxSeconds = Number(videoConfig?.timeLimit) || undefined;
  const [file] = await camera.take({ kind: kinds[medium], quality: 0.5, maxSeconds });
  // Android's cameras may ignore the maximum length.
  if (!file || (maxSeconds && !isShortEnough(file, maxSeconds))) return undefined;
  const limit = [0, imgConfig?.sizeLimit, videoConfig?.sizeLimit][checkFile(file.uri)];
  const fits = !Number(limit) || (await getFileSize(file.uri)) <= Number(limit);
  return fits ? [file] : undefined;
}

/** Resolves with the partner's ids of the uploaded files. */
async function uploadToPartner(files: PickedFile[], token: unknown): Promise<string[]> {
  const { key, signingKey } = settings.cloudShop;
  if (!key || !signingKey) throw new ShownError('暂不支持上传');
  const query = `accessToken=${token}&serviceCode=qelmart`;
  const parts = files.map(({ uri }) => filePart(uri, getFileName(uri), 'multipart/form-data'));
  const { text } = await upload(
    `${HostConfig.cloudShop}/resourceapi/resource/upload?${query}`,
    { file: await Promise.all(parts) },
    { headers: { 'X-Sign-For': signUploadQuery(query, signingKey), appKey: key } },
  );
  const { resultCode, data } = JSON.parse(text);
  if (`${resultCode}` !== '0') throw new Error();
  return data.map(({ fileObjId }: { fileObjId: string }) => fileObjId);
}

/** Uploads pictures or videos of the user for the shop's site. */
export async function uploadFile(request: UploadRequest) {
  const pick = Number(request.actionType) === 1 ? chooseFiles : takeFile;
  const files = await pick(request).catch(console.log);
  if (!files) return { error: true };
  try {
    const ids = await uploadToPartner(files, request.token);
    const source = ids.map(objectId => ({ type: checkFile(objectId), objectId }));
    return { id: request.id, source, failNum: 0 };
  } catch (error) {
    // If all files were left out, the user is still reading why.
    if (files.length) Toast.fail(messageOf(error, '上传失败'));
    return { error: true };
  }
}

interface FileToSave {
  url: string;
  type: unknown;
}

/** Albums need a file extension, and several files may have the same name, so both are added. */
async function saveToAlbum({ url, type }: FileToSave, index: number) {
  const name = getFileName(url.replace(/[?#].*/, ''));
  const extension = checkFile(name) ? '' : Number(type) === 2 ? '.mp4' : '.jpg';
  const fileName = `${Date.now()}-${index}-${name}${extension}`;
  await album.save(await download(url, fileName), fileName);
}

async function saveFiles(data: FileToSave[]) {
  const files = data.map(({ url, type }) => ({ url, type }));
  if (!(await allow('WRITE_EXTERNAL_STORAGE'))) {
    Toast.fail('没有权限保存文件');
    return files;
  }
  const results = await PromiseHelperAllSettled(files.map(saveToAlbum));
  return files.filter((_, index) => results[index]?.state === 'rejected');
}

/** Saves files of the shop's site in the phone's album. `failData` are those that couldn't be saved. */
export const saveFile = async ({ id, data = [] }: { id?: unknown; data?: FileToSave[] }) => ({
  failData: await saveFiles(data).catch(() => false),
  id,
});
