/*
 * Measures how many times longer it takes to open a bag of 500 records than to make, one by one,
 * the cells that opening produced. Each turn times the screen with the frames that fill its list,
 * reads the records off the finished cells, then destroys the screen and times the same records as
 * single cells. The default export pairs the middle ratio of 60 turns with a goal of 3.
 */
import '@/core/ownAssets';
import { Invoke } from '@/core/services';
import { engine, instantiate, type Node, type NodeData } from '@/engine';
import '@/features';
import type { bagItem } from '@/bag/bagItem';
import { useTables } from '@/testing/tables';
import cell from '../assets/mainScene/prefabs/bagPrefab/bagItem';
import screen from '../assets/mainScene/prefabs/bagPrefab/bagPrefab';

const RECORDS = 500;
const TURNS = 60;

function timeOf(work: () => void): number {
  const start = performance.now();
  work();
  return performance.now() - start;
}

function show(prefab: NodeData, give?: (node: Node) => void): Node {
  const node = instantiate(prefab);
  engine.scene.addChild(node);
  give?.(node);
  return node;
}

/** How much longer it takes to open the bag than to make the cells that are seen of it. */
function opening(): number {
  const ids = Array.from({ length: RECORDS }, (_, i) => 1000 + i);
  useTables({
    item: [2, 3, ...ids].map((id) => ({ id, color: 1 + (id % 6), useType: id % 2, bagType: 2, itemType: 1, img: 'a' })),
    resources: [],
    system_open: [],
    public: [{ name: 'refreshTimeDelay', value: [5] }],
  });
  const propMap = Object.fromEntries(ids.map((id) => [id, { id, idAlias: `${id}`, num: 5 }]));
  Invoke.bagData.mergeBagData({ propMap });
  // Pictures come later, and to both.
  Invoke.Loader.loadSpriteFrame = () => {};

  const times = Array.from({ length: TURNS }, () => {
    let bag: Node;
    const cellMap = () => bag.findDescendant('_items')!.$ScrollViewE.cellMap;
    const whole = timeOf(() => {
      bag = show(screen as NodeData);
      // The cells come in batches.
      for (let known = -1; known < cellMap().size; engine.step(0)) known = cellMap().size;
    });
    const records = [...cellMap().values()].map(({ children }) => children[0].getComponent<bagItem>('bagItem')!.data);
    // With far fewer or more cells than a screenful, both sides would measure something else, so
    // the run stops instead of giving a ratio.
    if (records.length < 24 || records.length > 60) throw new Error(`${records.length} cells were made`);
    bag!.destroy();
    const cells: Node[] = [];
    const bare = timeOf(() => {
      for (const record of records) {
        cells.push(show(cell as NodeData, (node) => node.getComponent<bagItem>('bagItem')!.setData(record)));
      }
      // Inside the timed part, as the time of the whole bag includes its frames too.
      engine.step(0);
    });
    for (const one of cells) one.destroy();
    return whole / bare;
  });
  // With 60 sorted ratios this is index 30, the upper of the two in the middle.
  return times.sort((a, b) => a - b)[TURNS >> 1];
}

export default [{ name: 'opening the bag with 500 records, to making the cells in sight', goal: 3, run: opening }];
