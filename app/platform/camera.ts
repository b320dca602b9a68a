import {
  type ImagePickerAsset,
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode as Representation,
} from 'expo-image-picker';
import { injected } from './inject';
import { redraw } from './redraw';

export interface PickedFile {
  /** The address of the picture or video on this device. */
  uri: string;
  name: string;
  /** Its MIME type. */
  type: string;
  /** In bytes, as the user took it. */
  size?: number;
  /** Of a video, in seconds. */
  length?: number;
  base64?: string;
}

const kinds = {
  pictures: ['images'],
  videos: ['videos'],
  both: ['images', 'videos'],
} satisfies Record<string, ImagePickerOptions['mediaTypes']>;

export interface PickWishes {
  /** Pictures without it. */
  kind?: keyof typeof kinds;
  /** How long a video may be recorded, in seconds. */
  longest?: number;
  base64?: boolean;
  /** How many may be chosen at once. */
  most?: number;
  /** From 0 to 1. */
  quality?: number;
  /** Larger pictures are scaled down until both sides fit. */
  longestSide?: number;
}

const extension = (uri: string) => /\.(\w+)$/.exec(uri)?.[1] ?? 'jpg';

function picked(asset: ImagePickerAsset): PickedFile {
  const type = asset.mimeType ?? (asset.type === 'video' ? 'video/mp4' : 'image/jpeg');
  const name = asset.fileName ?? `file1.${extension(asset.uri)}`;
  const length = (asset.duration ?? 0) / 1000;
  return { uri: asset.uri, name, type, size: asset.fileSize, length };
}

/** Back ends take Base64 for JPEG whatever it holds, so a picture that travels so becomes one. */
async function redrawn(asset: ImagePickerAsset, wishes: PickWishes): Promise<PickedFile> {
  const file = picked(asset);
  const { base64, quality, longestSide } = wishes;
  // Android's album hands over HEIC, which most browsers can't show.
  const isRedrawn = base64 || quality || longestSide || file.type.startsWith('image/hei');
  if (!file.type.startsWith('image/') || !isRedrawn) return file;

  const saved = await redraw(asset.uri, asset, wishes);
  const name = file.name.replace(/(\.\w+)?$/, '.jpg');
  return { ...file, uri: saved.uri, name, type: 'image/jpeg', base64: saved.base64 };
}

async function pick(launch: typeof launchCameraAsync, wishes: PickWishes): Promise<PickedFile[]> {
  const handed = injected('file');
  if (handed) return [handed];
  const options: ImagePickerOptions = {
    mediaTypes: kinds[wishes.kind ?? 'pictures'],
    videoMaxDuration: wishes.longest,
    allowsMultipleSelection: !!wishes.most && wishes.most > 1,
    selectionLimit: wishes.most,
    // Pictures in a form that every back end and browser can show.
    preferredAssetRepresentationMode: Representation.Compatible,
  };
  const { assets } = await launch(options);
  const chosen = assets?.slice(0, wishes.most ?? 1) ?? [];
  const files: PickedFile[] = [];
  // One by one: several large pictures at once are more than the memory of small phones holds.
  for (const asset of chosen) files.push(await redrawn(asset, wishes));
  return files;
}

/** Pictures and videos from the user; an empty list if the user cancels. */
export const camera = {
  take: (wishes: PickWishes = {}) => pick(launchCameraAsync, wishes),
  choose: (wishes: PickWishes = {}) => pick(launchImageLibraryAsync, wishes),
};
