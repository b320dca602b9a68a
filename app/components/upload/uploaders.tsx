import { isOne } from '../../core/CommonUtils';
import { isAndroid } from '../../core/PlatformFlags';
import { showImages } from '../../core/popups/dialogs';
import { saveImageToAlbum } from '../album';
import { idCard } from './IdCard';
import { MallPicture } from './MallPicture';
import { guestStore, localItem, mainStore, remoteItem, voucherStore } from './stores/main';
import {
  evaluationStore,
  gatewayStore,
  type Inspected,
  inspectionStore,
  mallStore,
  sampleStore,
} from './stores/others';
import { withPrefix } from './stores/send';
import { type UploaderKind, type UploaderProps, uploader } from './Uploader';
import { SampleTile } from './UploadTile';
import type { UploadItem } from './useUploads';

type Flag = boolean | string | number;
type BusyListener = (busy: boolean) => void;

const withAddress: typeof localItem = (stored, file) => ({
  ...localItem(stored, file),
  url: stored.url,
});

const addPicture = { label: () => '添加图片' };

/** For new forms, which have no pictures yet. */
export const FileUpload = uploader({ ...addPicture, ownList: true, store: () => mainStore() });

/**
 * Read-only unless `editable` is set.
 * @deprecated Use `ActivityFileupload`.
 */
export const FileUpload2 = uploader({
  ...addPicture,
  store: () => mainStore(),
  readOnly: ({ editable }) => !editable,
});

export const ActivityFileupload = uploader({
  ...addPicture,
  store: () => mainStore(undefined, withAddress),
});

/**
 * Pictures of a store.
 * @deprecated Use `FileUploadCommon`.
 */
export const FileUpload2n = uploader({
  ...addPicture,
  ownList: true,
  store: () => mainStore('addshop'),
});

/** Evidence for an appeal against an assessment. */
export const FileUploadNew = uploader({
  ...addPicture,
  store: () => mainStore('assessnotice'),
});

/** Pictures that are sent in their form, and not uploaded before. */
export const FileUploadAlong = uploader({
  ...addPicture,
  pickOptions: { base64: true, quality: 0.9, longestSide: 1500 },
  store: () => async file => ({ path: file.uri, name: file.name, content: file.base64 }),
  onOpen: (_, items, index) =>
    showImages(
      items.map(item => item.path ?? ''),
      index,
    ),
});

export const FileUploadCommon = uploader<UploaderProps & { fileType?: string }>({
  store: ({ fileType }) => mainStore(fileType),
  label: () => '上传图片',
  onOpen: (_, items, index) =>
    showImages(
      items.map(item => item.path ?? ''),
      index,
      address => saveImageToAlbum(address),
    ),
});

const media = {
  pickOptions: { kind: 'both' } as const,
  label: (stored: number, freeSlots: number) => (stored ? `可再添加${freeSlots}张` : '添加图/视频'),
};
const videos = /\.(wmv|asf|rm|rmvb|avi|mp4|mv|mov)$/i;
const repairMedia = { ...media, video: ({ path = '' }: UploadItem) => videos.test(path) };

/** Pictures and videos of a repair. */
export const FileUploadBzbx = uploader({
  ...repairMedia,
  store: () => mainStore('baoxiu', remoteItem),
});

interface Repair extends UploaderProps {
  /** Read-only unless this is true or 1. */
  edit?: Flag;
  setIsLoading?: BusyListener;
}

/** @deprecated Use `FileUploadBzbx`. */
export const FileUploadYjbx = uploader<Repair>({
  ...repairMedia,
  store: () => withPrefix(mainStore('baoxiu', remoteItem)),
  readOnly: ({ edit }) => !isOne(edit),
  onBusy: ({ setIsLoading }, busy) => setIsLoading?.(busy),
});

interface FromAlbum extends UploaderProps {
  setLoading?: BusyListener;
  onPreview?: (address: string) => void;
  /** Shows an example of a good picture. */
  sampleImg?: unknown;
  sampleUri?: string;
  sampleTitle?: string;
  imageViewer?: (address: string) => void;
}

const showOne = (address: string) => void showImages([address]);

const album: UploaderKind<FromAlbum> = {
  from: 'album',
  pickOptions: { quality: 0.3 },
  background: true,
  store: () => mainStore('shopactivity', remoteItem),
  onBusy: ({ setLoading }, busy) => setLoading?.(busy),
  onOpen: ({ onPreview = showOne }, items, index) => onPreview(items[index]?.path ?? ''),
};
function Sample({ sampleImg, sampleUri = '', sampleTitle, imageViewer }: FromAlbum) {
  if (!sampleImg) return null;
  const onPress = () => imageViewer?.(sampleUri);
  return <SampleTile address={sampleUri} title={sampleTitle} onPress={onPress} />;
}

/** Several pictures at once, for the activities of a specialty store. */
export const FileUploadZmd = uploader({ ...album, after: Sample });

export const FileUploadZxts = uploader({
  ...album,
  after: Sample,
  checks: ['CAMERA', 'WRITE_EXTERNAL_STORAGE'],
  why: '读取摄像头、相机以及存储权限权限，用于拍摄照片、读取本地照片，上传图片信息',
});

/** Pictures in messages about a problem. */
export const FileUploadReply = uploader({
  ...album,
  label: () => '上传图片',
  why: '读取相机和摄像权限，用于上传/拍摄照片，进行问题反馈',
});

/** For merchants without an account. */
export const FileuploadRegistrate = uploader({
  store: () => guestStore,
  address: item => item.url,
  why: '读取摄像头和存储权限，用于拍摄照片，上传图片信息',
});

/** Payment vouchers of a specialty store, without a limit. */
export const FileUploadZmddb = uploader<UploaderProps & { fileType?: string }>({
  ownList: true,
  limit: Number.POSITIVE_INFINITY,
  pickOptions: { base64: true },
  store: ({ fileType }) => voucherStore(fileType),
  label: () => '上传图片',
});

interface Attachments extends UploaderProps {
  /** 1 stores the files at the gateway on all phones. Default: only on Android. */
  isRetail?: string | number;
  setIsLoading?: BusyListener;
}

/** Attachments of customer records. */
export const FileUploadRetail = uploader<Attachments>({
  ownList: true,
  background: true,
  store: ({ isRetail }) =>
    isAndroid || isOne(isRetail) ? gatewayStore : mainStore(undefined, withAddress),
  onBusy: ({ setIsLoading }, busy) => setIsLoading?.(busy),
});

/** Photos of a store inspection, taken on the spot. */
export const FileUploadPdq = uploader<UploaderProps & Inspected>({
  ownList: true,
  from: 'camera',
  pickOptions: { base64: true, longestSide: 800 },
  store: inspectionStore,
  address: item => item.fileMapperPath,
});

interface Evaluation extends UploaderProps {
  imageViewer?: (pictures: UploadItem[]) => void;
}
const isPicture = ({ type = '' }: UploadItem) => ['image', 'img'].includes(type);
const showAll = (pictures: UploadItem[]) => void showImages(pictures.map(({ url = '' }) => url));

/** Pictures and videos of an evaluation. */
export const FileUploadPj = uploader<Evaluation>({
  ...media,
  background: true,
  store: () => evaluationStore,
  address: item => item.url,
  video: item => item.type === 'video',
  onOpen({ imageViewer = showAll }, items) {
    imageViewer(items.filter(isPicture));
  },
});

const SampleMachine = uploader({
  showsRefusal: true,
  pickOptions: { base64: true, longestSide: 500 },
  store: () => sampleStore,
  address: item => item.url,
});

type OneOrMore = Omit<UploaderProps, 'paths'> & { paths?: UploadItem | UploadItem[] };

/** The picture of a sample machine. */
export const FileUploadPWX = ({ paths = [], ...props }: OneOrMore) => (
  <SampleMachine {...props} paths={[paths].flat()} />
);

interface Mall {
  shopMsid?: string;
  /** Resolves with the session for uploads. Default: `shopMsid`. */
  currentSession?: () => Promise<string>;
  /** "1" for any picture; other types are sides of the identity card. */
  type?: string | number;
  /** The picture can't be removed. */
  disabled?: boolean | number;
}

const MallUpload = uploader<UploaderProps & Mall>({
  pickOptions: { base64: true },
  store: ({ shopMsid, currentSession }) => mallStore(currentSession ?? (() => shopMsid)),
  readOnly: ({ disabled, paths }) => isOne(disabled) && !!paths?.length,
  picture: ({ shopMsid }, address) => <MallPicture address={address} msid={shopMsid} />,
  add: ({ type }) => idCard(type),
});

interface MallProps extends Mall, Pick<UploaderProps, 'editable'> {
  paths?: string;
  onChange?: (address: string) => void;
}

/** One picture in the online mall, by its address. */
export const FileuploadVelmora = ({ paths, onChange, ...props }: MallProps) => (
  <MallUpload
    {...props}
    paths={paths ? [{ path: paths }] : []}
    onChange={([picture]) => onChange?.(picture?.path ?? '')}
  />
);
