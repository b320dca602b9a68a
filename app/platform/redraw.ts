import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

interface Size {
  width: number;
  height: number;
}

interface Wishes {
  /** Larger pictures are scaled down until both sides fit. */
  longestSide?: number;
  /** From 0 to 1. */
  quality?: number;
  base64?: boolean;
}

/** A picture anew, as a JPEG. The memory that it took is free at once, not when there is none left. */
export async function redraw(uri: string, { width, height }: Size, wishes: Wishes) {
  // At full quality a picture takes more room than the camera gave it.
  const { longestSide, quality: compress = 0.8, base64 } = wishes;
  const drawing = ImageManipulator.manipulate(uri);
  if (longestSide && Math.max(width, height) > longestSide)
    drawing.resize(width > height ? { width: longestSide } : { height: longestSide });
  const image = await drawing.renderAsync().finally(() => drawing.release());
  return image
    .saveAsync({ base64, compress, format: SaveFormat.JPEG })
    .finally(() => image.release());
}
