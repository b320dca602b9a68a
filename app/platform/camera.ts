import {
  type ImagePickerAsset,
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode as Representation,
} from 'expo-image-picker';
import { injected } from './inject';
import { toJpeg } from './toJpeg';

export interface PickedFile {
  /** The local address of the picture or video. */
  uri: string;
  name: string;
  /** MIME type. */
  type: string;
  /** Size of the original in bytes. */
  size?: number;
  /** Length of a video in seconds. */
  length?: number;
  base64?: string;
}

const kinds = {
  pictures: ['images'],
  videos: ['videos'],
  both: ['images', 'videos'],
} satisfies Record<string, ImagePickerOptions['mediaTypes']>;

export interface PickOptions {
  /** Default: pictures. */
  kind?: keyof typeof kinds;
  /** Maximum length of a recorded video. */
  maxSeconds?: number;
  base64?: boolean;
  /** How many files can be chosen at once; default: 1. */
  maxCount?: number;
  /** JPEG quality, from 0 to 1. */
  quality?: number;
  /** Larger pictures are scaled down until both sides fit. */
  longestSide?: number;
}

const extension = (uri: string) => /\.(\w+)$/.exec(uri)?.[1] ?? 'jpg';

function toFile(asset: ImagePickerAsset): PickedFile {
  const type = asset.mimeType ?? (asset.type === 'video' ? 'video/mp4' : 'image/jpeg');
  const name = asset.fileName ?? `file1.${extension(asset.uri)}`;
  const length = (asset.duration ?? 0) / 1000;
  return { uri: asset.uri, name, type, size: asset.fileSize, length };
}

const unreadable = () => new Error('无法读取所选文件，请选择其他文件');

/** Converts a picture to JPEG where necessary. Back ends take every Base64 text for a JPEG. */
async function prepare(asset: ImagePickerAsset, options: PickOptions): Promise<PickedFile> {
  const file = toFile(asset);
  const { base64, quality, longestSide } = options;
  // Android's album returns HEIC pictures, which most browsers can't show.
  const needsJpeg = base64 || quality || longestSide || file.type.startsWith('image/hei');
  if (!file.type.startsWith('image/') || !needsJpeg) return file;

  const jpeg = await toJpeg(asset.uri, asset, options).catch(() => {
    if (base64) throw unreadable();
  });
  // Android 8 can't decode HEIC. The original is better than no picture.
  if (!jpeg) return file;
  const name = file.name.replace(/(\.\w+)?$/, '.jpg');
  return { ...file, uri: jpeg.uri, name, type: 'image/jpeg', base64: jpeg.base64 };
}

async function pick(launch: typeof launchCameraAsync, options: PickOptions): Promise<PickedFile[]> {
  const injectedFile = injected('file');
  if (injectedFile) return [injectedFile];
  const pickerOptions: ImagePickerOptions = {
    mediaTypes: kinds[options.kind ?? 'pictures'],
    videoMaxDuration: options.maxSeconds,
    allowsMultipleSelection: !!options.maxCount && options.maxCount > 1,
    // 0 means no limit. iPhones crash when they get `Infinity`.
    selectionLimit: options.maxCount === Number.POSITIVE_INFINITY ? 0 : options.maxCount,
    // Makes iPhones return JPEG instead of HEIC.
    preferredAssetRepresentationMode: Representation.Compatible,
  };
  const { assets } = await launch(pickerOptions).catch(() => {
    throw unreadable();
  });
  const chosenAssets = assets?.slice(0, options.maxCount ?? 1) ?? [];
  const files: PickedFile[] = [];
  // One by one, because several large pictures at once need more memory than small phones have.
  for (const asset of chosenAssets) files.push(await prepare(asset, options));
  return files;
}

/** Pictures and videos from the user; the list is empty if the user cancels. */
export const camera = {
  take: (options: PickOptions = {}) => pick(launchCameraAsync, options),
  choose: (options: PickOptions = {}) => pick(launchImageLibraryAsync, options),
};
