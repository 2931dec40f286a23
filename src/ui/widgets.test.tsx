import { ComTab, Cost, Head, MaxStars, Stars } from '@kit';
import { afterEach, expect, it, vi } from 'vitest';
import '@/app/AppMain';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { engine, type Node, tap, toHex } from '@/engine';
import type { PlayerHead } from '@/player/headPrefab';
import { open, place, stage } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import { Help } from './overlays/Help';
import type { StarCount } from './widgets/starsMaxPrefab';

afterEach(() => {
  vi.restoreAllMocks();
  engine.scene.destroyAllChildren();
});

/** The picture paths that are asked for from here on, by node. */
function pictures(): Record<string, string> {
  const asked: Record<string, string> = {};
  vi.spyOn(Invoke.Loader, 'loadSpriteFrame').mockImplementation((path, sprite) => {
    asked[sprite!.node.name] = path;
  });
  return asked;
}

const titles = { 5: 0, 6: 1, 7: 32503680000000 };
it.each<[string, PlayerHead, Record<string, string>]>([
  ['1401 in the first frame by default', {}, { _headIcon: 'heroHead/a', _head_kuang: 'peopleHead/plain' }],
  [
    'the first frame for an unknown one',
    { flag: '1402', headFrame: 9 },
    { _headIcon: 'heroHead/b', _head_kuang: 'peopleHead/plain' },
  ],
  ['the level', { showLevel: true, level: 35 }, { _level: 'Lv.35' }],
  ['a title', { title: 6, showTitle: true }, { _img_honor: 'heroHonor/6' }],
  [
    'no title of one’s own that has run out',
    { title: 6, showTitle: true, selfTitleCheckTime: true },
    { _img_honor: '' },
  ],
  [
    'a title of one’s own for ever',
    { title: 5, showTitle: true, selfTitleCheckTime: true },
    { _img_honor: 'heroHonor/5' },
  ],
])('shows a head with %s', (_, head, expected) => {
  useTables({
    headiconConfig: [
      { id: 1401, name: 'a' },
      { id: 1402, name: 'b' },
    ],
    headframeConfig: [{ id: 1, name: 'plain' }],
  });
  Invoke.userData.getUserInfo().titleMap = titles;
  const asked = pictures();
  const { $ui } = place(<Head />, (node) => node.$headPrefab.setData(head)).$headPrefab;
  const found = Object.keys(expected).map((name) => {
    const text =
      $ui[name].$Label?.string ?? $ui[name].$i18nSprite?.string ?? asked[name].replace('$bundleRes/public/', '');
    return [name, text];
  });
  expect(Object.fromEntries(found)).toEqual(expected);
});

it.each([
  [3, '#ff0000'],
  [5, '#2a2926'],
])('shows a cost of 5 when %i are owned', (owned, color) => {
  useTables({ item: [{ id: 8, img: 'ore', color: 3 }] });
  Invoke.bagData.mergeBagData({ propMap: { 8: { id: 8, idAlias: '8', num: owned } } });
  const { _labOwn, _labCost } = place(<Cost />, (node) => node.$costItem.setData([{ id: 8, num: 5 }])).$costItem.$ui;
  expect([_labOwn.$Label.string, toHex(_labOwn.color), _labCost.$Label.string]).toEqual([`${owned}`, color, '/5']);
});

it('captions a tab in both of its states and tells of taps', () => {
  useTables({ game_sound: [{ id: musicType.btn_submenu, audio: 'tab' }] });
  const cbClick = vi.fn();
  const node = place(<ComTab />, ({ $comTab }) => $comTab.setData({ i18nString: 'Ships', isChecked: true, cbClick }));
  const { $ui } = node.$comTab;
  expect([$ui._lab1.$Label.string, $ui._lab2.$Label.string, node.$Toggle.isChecked]).toEqual(['Ships', 'Ships', true]);
  tap(node);
  expect(cbClick).toHaveBeenCalledOnce();
  node.$comTab.i18nString = 'Pilots';
  expect([$ui._lab1.$Label.string, node.click_sound]).toEqual(['Pilots', 'tab']);
});

it.each<[StarCount, empty: number, yellow: number, red: number]>([
  [{ star: 3, max: 5 }, 2, 3, 0],
  [{ star: 5, switchRedStar: 6 }, 0, 5, 0],
  [{ star: 7, switchRedStar: 6 }, 0, 0, 2],
  [{ star: 2, max: 3, bRedStar: true }, 1, 0, 2],
  [{ star: 12, max: 15 }, 3, 10, 0],
])('shows the stars of %j', (count, empty, yellow, red) => {
  const node = place(<MaxStars />, (node) => node.$starsMaxPrefab.setData({ star: 8, max: 10 }));
  node.$starsMaxPrefab.setData(count);
  const { _star0, _star1, _starRed, _layout0, _layout1 } = node.$starsMaxPrefab.$ui;
  const shown = (row: Node, pattern: Node) => (pattern.active ? row.children.filter((star) => star.active).length : 0);
  expect([shown(_layout0, _star0), shown(_layout1, _star1), shown(_layout1, _starRed)]).toEqual([empty, yellow, red]);
  expect(node.width).toBe(24 * (empty + yellow + red));
});

it('shows each number of stars that a unit can have in its own way, also that of awakened ones', () => {
  const node = place(<Stars />);
  const looks = Array.from({ length: 16 }, (_, i) => {
    node.$starsPrefab.setStar(i + 1);
    return `${node.width} ${toHex(node.color)}`;
  });
  expect(new Set(looks).size).toBe(16);
});

it('explains something until its close button is tapped', async () => {
  await stage();
  const help = await open('public/prefabs/Help', 'Canvas', (node) =>
    node.getComponent(Help)!.setString({ strTitle: 'Draws', strText: 'Each draw costs <b>one</b> ticket.' }),
  );
  expect(help.findDescendant('_labTitle')!.$Label.string).toBe('Draws');
  tap(help.findDescendant('_btnClose')!);
  expect(help.isValid).toBe(false);
});
