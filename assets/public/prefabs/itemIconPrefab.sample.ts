import type { ItemIconOptions } from '@/bag/ItemIconOptions';
import { cloneNode } from '@/engine';
import { sample } from '../../../tools/preview/sample';

const ICONS: ItemIconOptions[] = [
  { id: 2, num: 3_482_600 },
  { id: 1001, num: 842 },
  { id: 1011, num: 12 },
  { id: 1012, num: 418 },
  { id: 1013, num: 96 },
  { id: 1014, num: 14 },
  { id: 1024, num: 2 },
  { id: 1062, num: 1, isPlayColorEffect: true },
  { id: 1021, strCost: '233/50', colorCost: '#48D835' },
  { id: 1023, strCost: '9/20', colorCost: '#FF0000' },
  { id: 2103, num: 2, bGray: true },
  { id: 3001, num: 74 },
  { id: 23401, idAlias: 'h_1' },
  { id: 21401, idAlias: 'h_3' },
  { id: 22406, idAlias: 'h_5', fixedStar: 5 },
  { id: 20405, heroSyncLevel: 160, fixedStar: 14 },
  { id: 23406, fixedHeroLevel: 1 },
  { id: 5013, idAlias: 'e_5013' },
];

/** One of each look, side by side. */
export default sample((node) => {
  ICONS.forEach((options, i) => {
    const icon = i ? cloneNode(node) : node;
    if (i) node.parent!.addChild(icon);
    icon.setPosition(-490 + (i % 9) * 122, 70 - Math.floor(i / 9) * 130);
    icon.$itemIconPrefab.setData(options);
  });
});
