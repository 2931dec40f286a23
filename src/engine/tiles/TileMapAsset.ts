import { Asset, type AssetFile } from '../assets/asset';
import { beside, files } from '../assets/files';
import { SpriteFrame } from '../assets/SpriteFrame';

export interface TileLayer {
  name: string;
  visible?: boolean;
  /** The tile of each cell, row by row from the top; 0 is none. */
  data: readonly number[];
}

/** What map editors write as JSON, as far as the game uses it: each tile has a picture of its own. */
export interface TileMapData {
  orientation: 'orthogonal' | 'isometric';
  width: number;
  height: number;
  tilewidth: number;
  tileheight: number;
  layers: readonly TileLayer[];
  tilesets: readonly { firstgid: number; tiles: readonly { id: number; image: string }[] }[];
}

/** A map of tiles with their pictures. */
export class TileMapAsset extends Asset {
  static readonly extension = 'json';

  private constructor(
    readonly data: TileMapData,
    /** By the numbers that the layers use. */
    readonly frames: ReadonlyMap<number, SpriteFrame>,
  ) {
    super();
  }

  static async read({ url, need }: AssetFile): Promise<TileMapAsset> {
    const data = (await files.json(url, need)) as TileMapData;
    const frames = new Map<number, SpriteFrame>();
    const load = async (number: number, image: string): Promise<void> => {
      frames.set(number, new SpriteFrame(await files.picture(beside(url, image), need)));
    };
    await Promise.all(
      data.tilesets.flatMap(({ firstgid, tiles }) => tiles.map(({ id, image }) => load(firstgid + id, image))),
    );
    return new TileMapAsset(data, frames);
  }

  dispose(): void {
    for (const frame of this.frames.values()) frame.dispose();
  }
}
