/*
 * Turns a loaded tile map into nodes: assigning `map` destroys the layers of the previous one,
 * sizes the node and builds a child for each layer with a sprite for each tile that has a picture.
 * Positions come from `tileFoot`, which counts from the lower left corner of the map, and each
 * layer is placed on that corner. The size getters read the current map, so it has to be stored
 * before the layers are built.
 */
import { Component } from '../core/component';
import { Node } from '../core/node';
import { component } from '../core/registry';
import type { Vec2 } from '../core/values';
import { Sprite } from '../ui/Sprite';
import { UITransform } from '../ui/UITransform';
import type { TileMapAsset } from './TileMapAsset';

declare module '../core/node' {
  interface Node {
    readonly $TiledMap: TiledMap;
  }
}

/**
 * Shows a map of tiles: one child node for each layer, by its name. The node takes the size of the map.
 *
 *     Invoke.Loader.loadTileMap('maps/field', node.$TiledMap, () => {
 *       node.getChildByName('mark')!.active = false;
 *     });
 */
@component('TiledMap')
export class TiledMap extends Component {
  static readonly once = true;
  static readonly settings = ['map'];

  private shown: TileMapAsset | null = null;
  /**
   * Just the nodes made here, so that a change of map leaves other children of the node alone.
   */
  private layers: Node[] = [];

  get map(): TileMapAsset | null {
    return this.shown;
  }
  set map(map: TileMapAsset | null) {
    // The same map again changes nothing, so layers that were hidden or moved stay as they are.
    if (map === this.shown) return;
    this.shown = map;
    for (const layer of this.layers) layer.destroy();
    this.layers = [];
    // Without a map the layers are gone, but the node keeps its last size.
    if (map) this.build(map);
  }

  /** Columns and rows. */
  get mapSize(): { width: number; height: number } {
    return { width: this.shown?.data.width ?? 0, height: this.shown?.data.height ?? 0 };
  }

  get tileSize(): { width: number; height: number } {
    return { width: this.shown?.data.tilewidth ?? 0, height: this.shown?.data.tileheight ?? 0 };
  }

  attached(): void {
    // `build` relies on the transform being there.
    if (!this.node.transform) this.node.attach(UITransform);
  }

  /** The middle of a tile's lower edge, from the lower left corner of the map; columns and rows count from the top. */
  tileFoot(column: number, row: number): Vec2 {
    const { width: columns, height: rows } = this.mapSize;
    const { width, height } = this.tileSize;
    if (this.shown?.data.orientation !== 'isometric') {
      // Rows count downwards but y upwards: with 2 rows of height 50, row 0 stands at y 50 and row
      // 1 at 0.
      return { x: (column + 0.5) * width, y: (rows - row - 1) * height };
    }
    // A column further goes half a tile right and down, a row further half a tile left and down.
    // In a map of 2 by 2 tiles of 100 by 50, column 1 of row 0 is at 150, 25.
    return { x: ((rows + column - row) * width) / 2, y: ((columns + rows - column - row - 2) * height) / 2 };
  }

  private build({ data, frames }: TileMapAsset): void {
    const { orientation, width: columns, height: rows, tilewidth, tileheight } = data;
    const box = this.node.transform!;
    if (orientation === 'isometric')
      box.setSize(((columns + rows) * tilewidth) / 2, ((columns + rows) * tileheight) / 2);
    else box.setSize(columns * tilewidth, rows * tileheight);
    // Read after the size is set, as the corner depends on it.
    const { x, y } = box.rect;
    for (const { name, visible, data: tiles } of data.layers) {
      const layer = new Node(name);
      layer.setPosition(x, y);
      layer.active = visible !== false;
      for (const [cell, number] of tiles.entries()) {
        const frame = frames.get(number);
        // 0 and numbers without a picture leave their cell empty.
        if (!frame) continue;
        const tile = new Node();
        const look = tile.attach(Sprite) as Sprite;
        look.sizeMode = 'picture';
        look.spriteFrame = frame;
        // The picture stands on its lower edge, so one higher than a tile rises above its cell.
        tile.transform!.anchorY = 0;
        const foot = this.tileFoot(cell % columns, Math.floor(cell / columns));
        tile.setPosition(foot.x, foot.y);
        layer.addChild(tile);
      }
      this.layers.push(layer);
      this.node.addChild(layer);
    }
  }
}
