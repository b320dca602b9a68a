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

/** A film that ends with its last allowed second is not too long. */
function endsInTime({ length = 0 }: PickedFile, longest: number): boolean {
  if (Math.floor(length) <= longest) return true;
  Toast.info(`视频时长不能超过${longest}秒`);
  return false;
}

/** Out of the album: what is too large stays behind, and the user learns why. */
async function chosen({ type, imgConfig, videoConfig }: UploadRequest) {
  const pictures = Number(type) === 1;
  const { numLimit, sizeLimit } = { ...(pictures ? imgConfig : videoConfig) };
  const longest = Number(videoConfig?.timeLimit) || 120;
  const files = await camera.choose({
    kind: pictures ? 'pictures' : 'videos',
    maxCount: Number(numLimit) || (pictures ? 7 : 1),
    quality: 0.3,
  });
  const fits = (file: PickedFile) => {
    const megabytes = bytesToMB(file.size ?? 0);
    if (!Number(sizeLimit) || megabytes <= Number(sizeLimit)) return endsInTime(file, longest);
    Toast.info(`文件大小不能超过${sizeLimit}M，当前文件大小为${megabytes}M`);
    return false;
  };
  return files.length ? files.filter(fits) : undefined;
}

/** The app has more to say of the camera than the phone's own question. */
const mayShoot = (): Promise<boolean> =>
  Permissions.CAMERA().then(
    () => true,
    async ({ code }) => {
      const again = await confirm({
        title: '“澜岳岚隼”要获取你的图片信息',
        content: '你的图片信息将要被“澜岳岚隼”进行效果展示',
        ok: '允许',
        cancel: '不允许',
      });
      if (again && code !== Permissions.RESULTS.BLOCKED) return mayShoot();
      if (again) Permissions.openSettings();
      return false;
    },
  );

/** Android's camera takes either pictures or videos. */
const shootable = (type: unknown) =>
  Number(type) === 3 && isAndroid ? choose('请选择', ['拍照', '录像']) : `${type}`;

const kinds: Record<string, PickOptions['kind']> = { 2: 'videos', 录像: 'videos', 3: 'both' };

async function shot({ type, imgConfig, videoConfig }: UploadRequest) {
  if (!(await mayShoot())) return undefined;
  const wanted = await shootable(type);
  if (!wanted) return undefined;
  const longest = Number(videoConfig?.timeLimit) || undefined;
  const [file] = await camera.take({ kind: kinds[wanted], quality: 0.5, maxSeconds: longest });
  // Android's cameras may go on for longer than they were told.
  if (!file || (longest && !endsInTime(file, longest))) return undefined;
  const limit = [0, imgConfig?.sizeLimit, videoConfig?.sizeLimit][checkFile(file.uri)];
  const fits = !Number(limit) || (await getFileSize(file.uri)) <= Number(limit);
  return fits ? [file] : undefined;
}

/** Brings files to the partner; gives the ids under which they are kept there. */
async function store(files: PickedFile[], token: unknown): Promise<string[]> {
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

/** Pictures and videos from the user to the shop's site. */
export async function uploadFile(request: UploadRequest) {
  const pick = Number(request.actionType) === 1 ? chosen : shot;
  const files = await pick(request).catch(console.log);
  if (!files) return { error: true };
  try {
    const ids = await store(files, request.token);
    const source = ids.map(objectId => ({ type: checkFile(objectId), objectId }));
    return { id: request.id, source, failNum: 0 };
  } catch (error) {
    Toast.fail(messageOf(error, '上传失败'));
    return { error: true };
  }
}

interface WantedFile {
  url: string;
  type: unknown;
}

/** The phone's album knows files by their endings, and two may come with one name. */
async function keep({ url, type }: WantedFile, at: number) {
  const name = getFileName(url.replace(/[?#].*/, ''));
  const ending = checkFile(name) ? '' : Number(type) === 2 ? '.mp4' : '.jpg';
  const own = `${Date.now()}-${at}-${name}${ending}`;
  await album.save(await download(url, own), own);
}

async function saved(data: WantedFile[]) {
  const files = data.map(({ url, type }) => ({ url, type }));
  if (!(await allow('WRITE_EXTERNAL_STORAGE'))) {
    Toast.fail('没有权限保存文件');
    return files;
  }
  const kept = await PromiseHelperAllSettled(files.map(keep));
  return files.filter((_, at) => kept[at]?.state === 'rejected');
}

/** Files of the shop's site into the phone's album; gives those that did not get there. */
export const saveFile = async ({ id, data = [] }: { id?: unknown; data?: WantedFile[] }) => ({
  failData: await saved(data).catch(() => false),
  id,
});
