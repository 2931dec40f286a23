import { HeroIcon, HeroItem } from '@kit';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, rgba } from '@/engine';
import { place } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import { ownUnits } from '@/testing/units';
import { Diza } from '@/ui/screens/Diza';
import '../data/heroDataHelper';

const [OWNED, CLAIMED, MISSING] = [7, 8, 9];
const MARKS = [
  '_img_card_mask',
  '_img_heroNew',
  '_Img_lv',
  '_img_queue',
  '_spine_node',
  '_txt_heroName',
  '_starsPrefab',
];

beforeAll(() =>
  useTables({ hero: [OWNED, CLAIMED, MISSING].map((id) => ({ id, star: 4, race: 1, rarity: 5, name: `hero_${id}` })) }),
);

beforeEach(() => {
  ownUnits({ h_1: { id: OWNED, level: 90, syncLevel: 150, star: 12 }, h_2: { id: OWNED, level: 5, star: 11 } });
  Invoke.bagData.mergeBagData({ heroCountMap: { [OWNED]: 2, [CLAIMED]: 1 } });
  Invoke.userData.setUserInfo({
    atlasData: { completeHeroIdList: [`${CLAIMED}`] },
    commonCountData: {
      atkAndDefMap: { '1-1': [null, { heroIdAliasList: [null, 'h_1'] }], '3-2': [{ heroIdAliasList: ['h_2'] }] },
    },
  } as never);
});

const part = (node: Node, name: string): Node => node.getComponent(Diza)!.$ui[name];
const marksOf = (node: Node): string[] => MARKS.filter((name) => part(node, name)?.active);

const card = (id: number, key?: string): Node =>
  place(HeroItem({}), (node) => {
    const data = key ? Invoke.heroData.getDataByIdAlias(key) : null;
    node.$heroItem.setData({ id, type: key ? 0 : 1, data });
  });

test('a card tells what the player has of a unit', () => {
  const always = ['_txt_heroName', '_starsPrefab'];
  expect(marksOf(card(OWNED, 'h_1'))).toEqual(['_Img_lv', '_img_queue', '_spine_node', ...always]);
  expect(marksOf(card(OWNED, 'h_2'))).toEqual(['_Img_lv', ...always]);
  expect(marksOf(card(MISSING))).toEqual(['_img_card_mask', ...always]);
  expect(marksOf(card(OWNED))).toEqual(['_img_heroNew', ...always]);
  expect(marksOf(card(CLAIMED))).toEqual(always);
});

test('the level of a sync slot counts, in its own colour', () => {
  const { string, color } = part(card(OWNED, 'h_1'), '_labLv').$Label;
  expect([string, color]).toEqual(['Lv.150', rgba(185, 223, 27)]);
});

test('a claimed atlas reward redraws the card of its unit', () => {
  const node = card(OWNED);
  Invoke.userData.getUserInfo().atlasData!.completeHeroIdList = [OWNED];
  Invoke.Event.emit(EventKeyEnum.HANDBOOKPREFAB, CLAIMED);
  expect(marksOf(node)).toContain('_img_heroNew');
  Invoke.Event.emit(EventKeyEnum.HANDBOOKPREFAB, OWNED);
  expect(marksOf(node)).not.toContain('_img_heroNew');
});

test('the small card shows what it is told to, and makes room for it', () => {
  const node = place(HeroIcon({}), ({ $heroItemPrefab }) => $heroItemPrefab.setData({ id: OWNED }));
  expect(marksOf(node)).toEqual([]);
  node.$heroItemPrefab.setData({ id: OWNED, isShowQueue: true, idAlias: 'h_2' });
  expect(marksOf(node)).toEqual([]);
  const options = { id: OWNED, star: 5, lv: 3, isShowName: true, isShowQueue: true, idAlias: 'h_1', isShowNew: true };
  node.$heroItemPrefab.setData(options);
  expect(marksOf(node)).toEqual(['_img_heroNew', '_Img_lv', '_img_queue', '_txt_heroName', '_starsPrefab']);
  expect([part(node, '_txt_heroName').y, part(node, '_starsPrefab').y]).toEqual([-90, -60]);

  const drawn = vi.spyOn(part(node, '_starsPrefab').$starsPrefab, 'setStar');
  node.$heroItemPrefab.setData({ ...options, isShowName: false });
  expect([drawn.mock.calls.length, part(node, '_starsPrefab').y]).toEqual([0, -90]);
});
