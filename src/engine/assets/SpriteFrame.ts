import { Asset, type AssetFile } from './asset';
import { files, type Picture } from './files';

/** A picture, or a part of one, to be shown by sprites. */
export class SpriteFrame extends Asset {
  static readonly extension = 'png';

  /** The renderer's texture, made when the frame is first drawn. */
  texture: { destroy(): void } | null = null;

  constructor(readonly picture: Picture) {
    super();
  }

  static async read({ url, need }: AssetFile): Promise<SpriteFrame> {
    return new SpriteFrame(await files.picture(url, need));
  }

  get width(): number {
    return this.picture.width;
  }

  get height(): number {
    return this.picture.height;
  }

  dispose(): void {
    this.texture?.destroy();
    this.texture = null;
  }
}
