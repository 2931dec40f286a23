import { drawModel, modelPrefab } from './models';
import { drawPicture } from './pictures';
import { drawSkeleton, isSkeleton } from './skeletons';
import { drawSound } from './sounds';

export interface Drawn {
  type: string;
  body: string | Uint8Array;
}

/**
 * Stands in for art that nobody has made yet: draws what a path "<bundle>/<path>.<ending>" names. The same path gives
 * the same art, and units, ships and things look alike wherever they appear. Null if the path names no art.
 */
export function drawAsset(path: string): Drawn | null {
  const [slash, dot] = [path.indexOf('/'), path.lastIndexOf('.')];
  const bundle = path.slice(0, slash);
  const name = path.slice(slash + 1, dot);
  switch (path.slice(dot + 1)) {
    case 'png':
    case 'jpg':
    case 'svg':
      return { type: 'image/svg+xml', body: isSkeleton(name) ? drawSkeleton(name).picture : drawPicture(name) };
    case 'json':
      return json(isSkeleton(name) ? skeletonFile(name) : modelPrefab(bundle, name));
    case 'gltf':
      return { type: 'model/gltf+json', body: drawModel(name) };
    case 'mp3':
    case 'wav':
      return { type: 'audio/wav', body: drawSound(name.slice(name.lastIndexOf('/') + 1)) };
    default:
      return null;
  }
}

const json = (data: object | null): Drawn | null => data && { type: 'application/json', body: JSON.stringify(data) };

const skeletonFile = (name: string) => ({
  image: `${name.slice(name.lastIndexOf('/') + 1)}.png`,
  ...drawSkeleton(name).file,
});
