import { fetchFile, type Picture } from '../assets/files';
import type { Need } from '../assets/turns';

/** Fetches a picture and decodes it; what it is, its type says, not its name. */
export async function loadPicture(url: string, density: number, need?: Need): Promise<Picture> {
  const response = await fetchFile('image', url, need);
  const isDrawing = response.headers.get('Content-Type')?.startsWith('image/svg');
  return isDrawing ? readDrawing(await response.text(), density) : readPhoto(await response.blob());
}

async function readPhoto(data: Blob): Promise<Picture> {
  const decode = () => createImageBitmap(data, { premultiplyAlpha: 'premultiply' });
  const source = await decode();
  return { width: source.width, height: source.height, source, decode };
}

async function readDrawing(text: string, density: number): Promise<Picture> {
  const image = await openDrawing(text);
  const { naturalWidth: width, naturalHeight: height } = image;
  const decode = async (density: number) => draw(await openDrawing(text), density);
  return { width, height, source: await draw(image, density), decode, isDrawing: true };
}

async function openDrawing(text: string): Promise<HTMLImageElement> {
  const image = new Image();
  // To make an address for a blob would take the page longer than all the rest.
  image.src = `data:image/svg+xml,${encodeURIComponent(text)}`;
  await image.decode();
  return image;
}

/** On a canvas, which leaves the work to the graphics process: `createImageBitmap` would keep the page busy with it. */
async function draw(image: HTMLImageElement, density: number): Promise<ImageBitmap> {
  const { naturalWidth, naturalHeight } = image;
  const canvas = new OffscreenCanvas(Math.ceil(naturalWidth * density), Math.ceil(naturalHeight * density));
  canvas.getContext('2d')!.drawImage(image, 0, 0, canvas.width, canvas.height);
  // Safari draws soft glows as solid discs when they come from `transferToImageBitmap`.
  return createImageBitmap(canvas);
}
