import { drawPicture } from './pictures';
import { drawSkeleton, isSkeleton } from './skeletons';

export interface Drawn {
  type: string;
  body: string | Uint8Array;
}

/**
 * Stands in for art that nobody has made yet: draws what a path "<bundle>/<path>.<ending>" names. The same path gives
 * the same art, and units, ships and things look alike wherever they appear. Null if the ending is unknown.
 */
export function drawAsset(path: string): Drawn | null {
  const dot = path.lastIndexOf('.');
  const name = path.slice(path.indexOf('/') + 1, dot);
  switch (path.slice(dot + 1)) {
    case 'png':
    case 'jpg':
    case 'svg':
      return { type: 'image/svg+xml', body: isSkeleton(name) ? drawSkeleton(name).picture : drawPicture(name) };
    case 'json': {
      if (!isSkeleton(name)) return null;
      const file = { image: `${name.slice(name.lastIndexOf('/') + 1)}.png`, ...drawSkeleton(name).file };
      return { type: 'application/json', body: JSON.stringify(file) };
    }
    default:
      return null;
  }
}
