import { ImageSource, Texture } from 'pixi.js';
import type { SpriteFrame } from '../assets/SpriteFrame';

/** Below this size a picture is hardly ever shown much smaller than it is. */
const MIPMAP_SIZE = 64;

/**
 * A picture's texture. To destroy it frees the graphics memory alone: a sprite that still shows the picture has it
 * uploaded again instead of failing.
 */
class FrameTexture extends Texture {
  override destroy(): void {
    this.source.unload();
  }
}

/** The texture of a picture, made at first use; null for a picture without content. */
export function textureOf(frame: SpriteFrame | null): Texture | null {
  if (!frame?.picture.source) return null;
  const source = frame.picture.source as ImageBitmap;
  frame.texture ??= new FrameTexture({
    source: new ImageSource({
      resource: source,
      // A drawing has more pixels than its size says.
      resolution: source.width / frame.width,
      alphaMode: 'premultiplied-alpha',
      autoGenerateMipmaps: Math.max(frame.width, frame.height) > MIPMAP_SIZE,
    }),
  });
  return frame.texture as FrameTexture;
}
