import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

interface Size {
  width: number;
  height: number;
}

interface Options {
  /** Larger pictures are scaled down until both sides fit. */
  longestSide?: number;
  /** From 0 to 1. */
  quality?: number;
  base64?: boolean;
}

/** Saves a picture as a JPEG and releases its memory at once, without waiting for the garbage collector. */
export async function toJpeg(uri: string, { width, height }: Size, options: Options) {
  // At full quality the file would be larger than the original.
  const { longestSide, quality: compress = 0.8, base64 } = options;
  const drawing = ImageManipulator.manipulate(uri);
  if (longestSide && Math.max(width, height) > longestSide)
    drawing.resize(width > height ? { width: longestSide } : { height: longestSide });
  const image = await drawing.renderAsync().finally(() => drawing.release());
  return image
    .saveAsync({ base64, compress, format: SaveFormat.JPEG })
    .finally(() => image.release());
}
