import { expect, it } from 'vitest';
import { Invoke } from '@/core/services';
import '@/features';
import { useTables } from '@/testing/tables';
import type { ItemIconOptions } from './ItemIconOptions';
import { type ItemLook, itemLook, secretBattles } from './itemLook';

const HEADS = '$bundleRes/public/heroHead/';
const level = (value: number, isSynced = false) => ({ level: { value, isSynced } });

it.each<[string, ItemIconOptions, Partial<ItemLook>]>([
  ['an item', { id: 5 }, { picture: '$bundleRes/public/itemIcon/ore', quality: 4, star: 0 }],
  ['a unit in general', { id: 23401 }, { picture: `${HEADS}owl`, star: 5, race: 4, level: undefined }],
  ['a unit with its stars in the id', { id: 2340112 }, { picture: `${HEADS}owl`, star: 12 }],
  ['an owned unit', { id: 23401, idAlias: 'h_1' }, { star: 12, effect: undefined, ...level(120, true) }],
  ['its own level', { id: 23401, idAlias: 'h_1', hideHeroSyncLevel: true }, level(80)],
  ['a wanted level', { id: 23401, idAlias: 'h_1', heroSyncLevel: 9, fixedHeroLevel: 1 }, level(1)],
  ['its next star, without glow', { id: 23401, idAlias: 'h_1', fixedStar: 13 }, { star: 13, effect: undefined }],
  ['a unit with a skin', { id: 23401, idAlias: 'h_2' }, { picture: `${HEADS}77`, ...level(1) }],
  ['a robot with its stars', { id: 7, fixedStar: 3 }, { star: 3 }],
  ['a monster', { id: 900, isMonsterId: true }, { picture: `${HEADS}crab`, ...level(33) }],
  ['a secret monster', { id: 900, isMonsterId: true, sceneId: 105 }, { level: undefined }],
  ['equipment', { id: 6, idAlias: 'e1', fixEquipStrongLevel: 0 }, { strong: 8, suitStar: 2 }],
  ['equipment without stars', { id: 6, idAlias: 'e1', isHideSuitEquipStar: true }, { suitStar: 0 }],
])('shows %s', (_, options, expected) => {
  useTables({
    item: [
      { id: 5, itemType: 1, img: 'ore', color: 4 },
      { id: 6, itemType: 2, img: 'helmet', color: 4 },
      { id: 7, itemType: 11, img: 'robot', color: 4 },
      { id: 23401, itemType: 3 },
      { id: 2340112, itemType: 6 },
    ],
    hero: [{ id: 23401, head: 'owl', star: 5, race: 4, job: 2 }],
    monster: [{ bid: 900, head: 'crab', lv: 33 }],
  });
  secretBattles.add(105);
  Invoke.bagData.mergeBagData({
    heroMap: { h_1: { star: 12, level: 80, syncLevel: 120 }, h_2: { star: 5, level: 1, skin: 77 } },
    equipMap: { e1: { strong: 8, star: 2 } },
  } as never);
  expect(itemLook(options)).toMatchObject(expected);
});
