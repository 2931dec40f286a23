import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import type { CollectionData } from '../bonuses/atlas';
import { sortCollection } from './collection';
import type { handbookCollectPrefab } from './handbookCollectPrefab';
import { handbookHelper } from './handbookHelper';
import type { handbookHerosPrefab } from './handbookHerosPrefab';
import { EVERYTHING, listCollection } from './handbookPrefab';

const FOLDER = 'mainScene/prefabs/handbookPrefab/';
const TIPS = `${FOLDER}handbookTipsPrefab`;

const demo = await useDemo();
const player = demo.player('tester', 1);
const ui = (screen: Node): Record<string, Node> => screen.getComponent(Diza)!.$ui;
const text = (screen: Node, name: string): string => ui(screen)[name].$Label.string;
const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
const isRed = (type: Red, of?: unknown): boolean => ReminderProxy.getReminderCount(type, of) > 0;
const collect = (heroCollectionMap: CollectionData['heroCollectionMap'], reward: number[] = []): void => {
  Invoke.userData.getUserInfo().collectionData = { heroCollectionMap, reward };
};

beforeAll(() => login());
beforeEach(() => void toast.mockClear());

test('a claim takes a unit out of those that wait, whether asked for the kind or an owned one', async () => {
  const { id } = Invoke.heroData.getDatas().find((unit) => Invoke.handbookData.getHandBookState(unit.id) === 1)!;
  const { idAlias } = Invoke.heroData.getDatasById(id)[0];
  const reds = () => [id, idAlias, 'h_none'].map((of) => isRed(Red.HANDBOOKPREFABBYNEWHEROID, of));
  expect(reds()).toEqual([true, true, false]);
  await new Promise<void>((done) => handbookHelper.receive(id, done));
  expect([Invoke.handbookData.getHandBookState(id), ...reds()]).toEqual([2, false, false, false]);
  // The list arrives whole.
  Invoke.handbookData.setHandBookInfo({ data: { completeHeroIdList: [] } });
  expect(Invoke.handbookData.getHandBookState(id)).toBe(1);
});

test('the collection begins with what the player can do something for', () => {
  // A level of the stand-in takes 20 × level² points.
  const [wait, top, ready, short, unknown] = [20401, 20402, 21404, 23401, 22402];
  collect({
    [wait]: { lev: 0, exp: 0 },
    [top]: { lev: 10, exp: 9 },
    [ready]: { lev: 1, exp: 80 },
    [short]: { lev: 1, exp: 79 },
  });
  expect(sortCollection([unknown, short, ready, top, wait])).toEqual([wait, top, ready, short, unknown]);
  const listed = listCollection({ ...EVERYTHING, selectRace: [4], selectIsHave: true });
  expect(listed.map((id) => Invoke.Card.GetRaceById(id))).toEqual([4, 4, 4]);
});

test('the collection has a red dot for units that can rise and for points that bring something', () => {
  const red = () => isRed(Red.HANDBOOKPREFABALLNEWHERO);
  collect({ 23401: { lev: 10, exp: 40 } });
  expect(red()).toBe(false);
  collect({ 23401: { lev: 1, exp: 80 } }, [1]);
  expect(red()).toBe(true);
  collect({ 23401: { lev: 10, exp: 60 } });
  expect(red()).toBe(true);
  collect({ 23401: { lev: 10, exp: 60 } }, [1]);
  expect(red()).toBe(false);
});

test('a unit rises once for two quick taps, then the button leads on to the next one that can', async () => {
  await stage(`${FOLDER}handbookHerosPrefab`);
  const map = { 23401: { lev: 1, exp: 100 }, 21401: { lev: 0, exp: 25 }, 20401: { lev: 0, exp: 5 } };
  player.changeUser({ collectionData: { heroCollectionMap: map, reward: [] } });
  collect(map);
  const popup = await open(`${FOLDER}handbookHerosPrefab`, 'Canvas', (node) =>
    node.getComponent<handbookHerosPrefab>('handbookHerosPrefab')!.setData(23401, 0, [23401, 20401, 21401]),
  );
  expect([text(popup, '_level'), text(popup, '_levelPersent')]).toEqual(['1', '80/80']);
  const request = vi.spyOn(Invoke.Net, 'request');
  tap(ui(popup)._btnCollect);
  tap(ui(popup)._btnCollect);
  expect(request).toHaveBeenCalledOnce();
  await vi.waitFor(() => expect(text(popup, '_level')).toBe('2'));
  run(0.3);
  tap(ui(popup)._btnCollect);
  expect(text(popup, '_levelPersent')).toBe('25/20');
  expect(request).toHaveBeenCalledOnce();
  request.mockRestore();
});

test('data go to a unit up to their limit, and beyond it only after a question', async () => {
  await stage(`${FOLDER}handbookCollectPrefab`, TIPS);
  const { id } = Invoke.heroData.getDataByIdAlias('h_2')!;
  // Nothing rises, so that no pop-up lies over the panel.
  player.changeUser({
    atlasData: {
      level: 19,
      totalProgress: 0,
      data: { [id]: { level: 12, totalProgress: 0, userProMap: { 2601: 18 } } },
    },
  });
  await push(player, 'test', {});
  const panel = await open(`${FOLDER}handbookCollectPrefab`, 'Canvas', (node) =>
    node.getComponent<handbookCollectPrefab>('handbookCollectPrefab')!.setData('h_2'),
  );
  const given = () => Invoke.handbookData.dataOf(id).userProMap[2601];
  const items = ui(panel)._scrollview.$ScrollViewE.getScrollviewDatas<number>();
  Invoke.Event.emit(EventKeyEnum.HANDBOOKPREFABITEMSSELECT, 'updateHandBookCollectItemSel', items.indexOf(2601));
  tap(ui(panel)._btn_use_all);
  const promisesMore = () => ui(panel)._txt_gain.active;
  expect(promisesMore()).toBe(true);
  await vi.waitFor(() => expect(given()).toBe(20));
  run(0.5);
  expect(promisesMore()).toBe(false);
  tap(ui(panel)._btn_use);
  const tips = await opened(TIPS);
  tap(ui(tips)._toggle);
  tap(ui(tips)._btnCancel);
  expect(given()).toBe(20);
  run(0.5);
  // The player doesn't want to be asked again today.
  tap(ui(panel)._btn_use);
  await vi.waitFor(() => expect(given()).toBe(21));
  // At the top of the atlas, too, they would be lost.
  player.changeUser({ atlasData: { level: 20 } });
  await push(player, 'test', {});
  panel.getComponent<handbookCollectPrefab>('handbookCollectPrefab')!.setData('h_2');
  expect([ui(panel)._btn_use.active, ui(panel)._done.active]).toEqual([false, true]);
});
