import { Refused } from '../assets/download';
import type { Picture } from '../assets/files';

/** Drawings are turned into pixels finely enough for dense screens. */
const VECTOR_SCALE = 2;

/** Fetches and decodes a picture; what it is, its type says, not its name. */
export async function loadPicture(url: string): Promise<Picture> {
  const response = await fetch(url);
  if (!response.ok) throw new Refused(`${url}: ${response.status} ${response.statusText}`);
  const data = await response.blob();
  if (data.type.startsWith('image/svg')) return drawVector(data);
  const source = await createImageBitmap(data, { premultiplyAlpha: 'premultiply' });
  return { width: source.width, height: source.height, source };
}

async function drawVector(data: Blob): Promise<Picture> {
  const image = new Image();
  image.src = URL.createObjectURL(data);
  try {
    await image.decode();
    const { naturalWidth: width, naturalHeight: height } = image;
    const source = await createImageBitmap(image, {
      premultiplyAlpha: 'premultiply',
      resizeWidth: width * VECTOR_SCALE,
      resizeHeight: height * VECTOR_SCALE,
      resizeQuality: 'high',
    });
    return { width, height, source };
  } finally {
    URL.revokeObjectURL(image.src);
  }
}
