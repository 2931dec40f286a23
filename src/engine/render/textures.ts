import { type Container, ExtensionType, extensions, type GlTexture, Texture, TextureSource } from 'pixi.js';
import type { Picture } from '../assets/files';
import type { SpriteFrame } from '../assets/SpriteFrame';
import { fault } from '../core/fault';
import type { Patch } from './batch';
import { NodeView, SEEN } from './NodeView';

/** Below this size a picture is hardly ever shown much smaller than it is. */
const MIPMAP_SIZE = 64;
/** Most pixels for a unit of a drawing: more cost memory that nobody sees. */
const FINEST = 2;
/** Drawings that are shown larger by less than this stay as they are. */
const TOLERANCE = 1.1;

/** Pictures whose pixels have come after their first drawing. */
const arrived = new Set<PictureSource>();

/** A picture in the memory of the graphics processor, and nowhere else. */
class PictureSource extends TextureSource {
  /** Pixels for a unit, as last asked for. */
  private density: number;

  constructor(readonly picture: Picture) {
    const { width, height, source } = picture;
    super({
      width,
      height,
      alphaMode: 'premultiplied-alpha',
      autoGenerateMipmaps: Math.max(width, height) > MIPMAP_SIZE,
    });
    this.uploadMethodId = 'picture';
    this.density = source ? source.width / width : 1;
  }

  /** Has a drawing made finer that is shown larger than it is. */
  sharpen(density: number): void {
    const wanted = Math.min(density, FINEST);
    if (!this.picture.isDrawing || wanted < this.density * TOLERANCE) return;
    this.density = wanted;
    this.renew();
  }

  /** The pixels are made again; until they come, the texture stays as it is. */
  renew(): void {
    const { picture, density } = this;
    picture.decode?.(density).then(
      (pixels) => {
        if (density !== this.density) return;
        picture.source = pixels;
        arrived.add(this);
      },
      (error) => fault('decoding a picture again', error),
    );
  }
}

extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'picture' },
  id: 'picture',
  upload(source: PictureSource, { target, internalFormat, format, type }: GlTexture, gl: WebGL2RenderingContext) {
    const { picture } = source;
    const pixels = picture.source;
    if (!pixels) {
      gl.texImage2D(target, 0, internalFormat, 1, 1, 0, format, type, null);
      source.renew();
      return;
    }
    gl.texImage2D(target, 0, internalFormat, pixels.width, pixels.height, 0, format, type, pixels);
    if (!picture.decode) return;
    picture.source = null;
    pixels.close();
  },
});

/** Uploads what has arrived since the last time; whether there was something. */
export function uploadArrived(): boolean {
  if (arrived.size === 0) return false;
  for (const source of arrived) source.emit('update', source);
  arrived.clear();
  return true;
}

/** Has the drawings made finer that the view and those below show larger than they are. */
export function sharpen(view: Container, density: number): void {
  if (view.globalDisplayStatus !== SEEN) return;
  if (view instanceof NodeView) {
    const { a, b } = view.groupTransform;
    for (let i = 0; i < view.shown; i++) {
      const { source } = view.patches[i].texture;
      if (source instanceof PictureSource) source.sharpen(density * Math.hypot(a, b) * enlargement(view.patches[i]));
    }
  }
  for (const child of view.children) sharpen(child, density);
}

/** How much larger a patch is than its part of the picture. */
function enlargement({ packAsQuad, texture, left, bottom, right, top, positions, uvs, figure }: Patch): number {
  const { width, height } = texture;
  if (packAsQuad) return Math.max((right - left) / width, (top - bottom) / height);
  if (figure) {
    const { attachment, matrix } = figure.slots.find(({ attachment }) => attachment) ?? figure.slots[0];
    return attachment ? Math.hypot(matrix[0], matrix[1]) / attachment.region.width : 1;
  }
  // The first edge of a grid.
  const shown = Math.hypot(positions[2] - positions[0], positions[3] - positions[1]);
  return shown > 0 ? shown / Math.hypot((uvs[2] - uvs[0]) * width, (uvs[3] - uvs[1]) * height) : 1;
}

/**
 * A picture's texture. To destroy it frees the graphics memory alone: a sprite that still shows the picture has it
 * uploaded again instead of failing.
 */
class FrameTexture extends Texture<PictureSource> {
  override destroy(): void {
    this.source.unload();
  }
}

/** The texture of a picture, made at first use; null for a picture without content. */
export function textureOf(frame: SpriteFrame | null): Texture | null {
  if (!frame?.picture.source && !frame?.picture.decode) return null;
  frame.texture ??= new FrameTexture({ source: new PictureSource(frame.picture) });
  return frame.texture as FrameTexture;
}
