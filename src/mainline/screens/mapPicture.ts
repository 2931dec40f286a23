import { Invoke } from '@/core/services';
import { instantiate, type Node, Sprite } from '@/engine';

const FOLDER = 'mainScene/img/mainLinePrefab/mainLineMap1/';
const HEIGHT = 720;
/** The pictures are drawn smaller than they are shown: one wide picture, or several narrow ones in turn. */
const WIDE = { width: 1600, scaleX: 1.5625, scaleY: 1.40625 };
const NARROW = { width: 720, scaleX: 1.40625, scaleY: 1.40625 };

/** Lays the tiles of a chapter's map side by side; calls back with the last one that has loaded. Tells their length. */
export function layMap(parent: Node, chapter: number, mapScale: number, loaded: () => void): number {
  for (const tile of [...parent.children]) tile.destroy();
  const row = Invoke.Config.getRowInfo('principal_renown_chapter', 'chapter', chapter);
  const [pictures, tiles] = row?.scenepic_num ?? [0, 0];
  const { width, scaleX, scaleY } = pictures > 1 ? NARROW : WIDE;
  let left = tiles;
  const settle = () => {
    left--;
    if (left === 0) loaded();
  };
  for (let tile = 0; tile < tiles; tile++) {
    const node = instantiate({ name: `tile${tile}`, width, height: HEIGHT, anchorX: 0, anchorY: 0 });
    node.setScale(scaleX * mapScale, scaleY * mapScale, 1);
    node.x = tile * width * mapScale;
    const sprite = node.addComponent(Sprite);
    sprite.sizeMode = 'picture';
    parent.addChild(node);
    Invoke.Loader.loadSpriteFrame(`${FOLDER}${row!.sceneid}_${(tile % pictures) + 1}`, sprite, settle);
  }
  return tiles * width * mapScale;
}
