import { feature } from '../../feature';

/*
 * Where the game's "go" buttons lead, and what the places are called.
 */

const BAG = 'mainScene/prefabs/bagPrefab/bagPrefab';
const LAB = 'mainScene/prefabs/guildPrefab/guildReformLabPrefab';

/** The features that have to be open. */
const [RELICS, REFORMS] = [178, 224];
/** The first battle comes before the first draw, which is free. */
export const RECRUITING = 82;
/** The rewards for collecting recommended units wait on the same screen. */
const COLLECTING = 96;

type Place = readonly [id: number, to: string, layer: string, icon: string, cn: string, en: string, unlock?: number];

const PLACES: readonly Place[] = [
  [1, BAG, 'TopFullScreen', 'bag', '仓库', 'Storage'],
  [2, 'cmdOpen://main', '', 'mainline', '主线', 'Campaign'],
  [3, 'cmdOpen://shop,1', '', 'shop', '杂货商店', 'General store'],
  [4, 'cmdOpen://guild', '', 'guild', '公会', 'Guild'],
  [40, 'cmdOpen://draws,4', '', 'recruit', '遗物招募', 'Relic draw', RELICS],
  [42, 'mainScene/prefabs/buildPrefab/buildPrefab', 'TopFullScreen', 'recruit', '招募', 'Recruit', RECRUITING],
  [60, 'cmdOpen://draws,4', '', 'recruit', '遗物招募', 'Relic draw', RELICS],
  [65, LAB, 'TopFullScreen', 'guild', '改造实验室', 'Reform lab', REFORMS],
  [72, 'cmdOpen://shop,2', '', 'shop', '星钻商店', 'Diamond shop'],
  [73, 'cmdOpen://shop,7', '', 'shop', '功勋商店', 'Merit shop'],
];

export default feature({
  tables: {
    system_open: [RECRUITING, COLLECTING].map((id) => ({
      id,
      condition: 'chapters=1|1',
      icon: '',
      text: 'unlock_tip_chapters',
    })),
    jump: PLACES.map(([id, prefabPath, parentType, icon, , , unlock_id = 0]) => ({
      id,
      unlock_id,
      prefabPath,
      parentType,
      icon,
      name: `jump_${id}`,
      componentName: '',
      clickNodeName: '',
      funName: '',
      funParams: '',
    })),
  },

  texts: Object.fromEntries(PLACES.map(([id, , , , cn, en]) => [`jump_${id}`, [cn, en]])),
});
