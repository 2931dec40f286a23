import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { type Node, tap, touchInput } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { DizaView } from '@/ui/screens/DizaView';
import { collectHelper } from './collectHelper';
import { expeditionThemeHelper } from './expedition/expeditionThemeHelper';

const FOLDER = 'mainScene/prefabs/collect/';
const REWARDS = 'public/prefabs/getItems';
const [MARK, TICKET] = [8891, 8892];

const demo = await useDemo({ log: () => {} });
const player = demo.player('tester', 1);
const ui = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const own = (items: Record<number, number>): Promise<void> => {
  const records = Object.entries(items).map(([id, num]) => [id, { id: Number(id), idAlias: id, num }]);
  player.changeBag({ propMap: Object.fromEntries(records) });
  return push(player, 'test', {});
};
const putUp = (stars: Record<number, number>): Promise<void> => {
  const records = Object.entries(stars).map(([id, star]) => [
    `cl_${id}`,
    { id: Number(id), idAlias: `cl_${id}`, num: 1, star },
  ]);
  player.data.bagData.collectMap = {};
  player.push('on_bag_change', { collectMap: {} });
  player.changeBag({ collectMap: Object.fromEntries(records) });
  return push(player, 'test', {});
};

beforeAll(() => login());
beforeEach(() => vi.restoreAllMocks());

test('a group counts by its weakest piece, once it is complete', async () => {
  await putUp({ 8801: 5, 8802: 3 });
  expect([collectHelper.getCPStar(1), collectHelper.getCollectCPHerosAttr()]).toEqual([-1, {}]);
  await putUp({ 8801: 5, 8802: 3, 8803: 1 });
  expect([collectHelper.getCPStar(1), collectHelper.getCollectCPHerosAttr()]).toEqual([0, { atk_per: 50 }]);
});

test('some groups raise what the pieces of a room give', async () => {
  // Of quality 3, 4 and 5, with 240 hull each.
  await putUp({ 8804: 1, 8805: 1 });
  expect(collectHelper.getCollectAttr()).toEqual({ add_hp: 240 * 7 });
  await putUp({ 8804: 1, 8805: 1, 8806: 1 });
  expect(collectHelper.getCollectAttr()).toEqual({ add_hp: 3_168 });
});

test('a piece is put up and given a star; its group then tells of itself', async () => {
  await stage(
    `${FOLDER}collect`,
    ...['collectRoom', 'collectUpStarSucc', 'collectCPUpStarSucc'].map((name) => `${FOLDER}collectRoom/${name}`),
  );
  await putUp({ 8801: 1, 8802: 2, 8803: 2 });
  await own({ 8851: 20 });
  const home = await open(`${FOLDER}collect`, 'TopFullScreen');
  const art = () => ui(home, '_lab_art').$Label.string;
  expect(art()).toBe('105');
  expect(ReminderProxy.getReminderCount(Red.collectUpStar, 8801)).toBe(1);
  const room = await open(`${FOLDER}collectRoom/collectRoom`, 'TopFullScreen');
  tap(ui(room, '_btnUp'));
  const star = await opened(`${FOLDER}collectRoom/collectUpStarSucc`);
  expect([collectHelper.getStarById(8801), art()]).toEqual([2, '120']);
  star.destroy();
  await opened(`${FOLDER}collectRoom/collectCPUpStarSucc`);
  expect([player.count(8851), ReminderProxy.getReminderCount(Red.collectUpStar, 8801)]).toEqual([0, 0]);
});

test('a double click puts a piece up, but gives it no star', async () => {
  await stage(`${FOLDER}collectRoom/collectRoom`);
  await putUp({});
  await own({ 8851: 100 });
  const starUp = vi.spyOn(collectHelper, 'starUp');
  const room = await open(`${FOLDER}collectRoom/collectRoom`, 'TopFullScreen');
  const { worldPosition } = ui(room, '_btnUp');
  const touch = (): void => {
    touchInput.press(0, worldPosition);
    touchInput.release(0, worldPosition);
  };
  touch();
  await vi.waitFor(() => expect(collectHelper.getStarById(8801)).toBe(1));
  run(0.3);
  touch();
  expect(starUp).toHaveBeenCalledTimes(1);
  run(0.6);
  touch();
  expect(starUp).toHaveBeenCalledTimes(2);
});

test('the club asks for its price first, then for all three scores', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow');
  await stage(`${FOLDER}collectClub/collectClub`);
  await putUp({ 8801: 8 });
  await own({ [MARK]: 500 });
  const club = await open(`${FOLDER}collectClub/collectClub`);
  tap(ui(club, '_btnUp'));
  expect(toast).toHaveBeenLastCalledWith('5_collect_28');
  await putUp({ 8801: 8, 8807: 8 });
  const before = collectHelper.getAllAttr(true).hpMaxPer ?? 0;
  tap(ui(club, '_btnUp'));
  await vi.waitFor(() => expect(toast).toHaveBeenLastCalledWith('1_reversi_10035'));
  expect([collectHelper.getClubLvSum(), player.count(MARK)]).toEqual([2, 460]);
  expect(collectHelper.getAllAttr(true).hpMaxPer).toBeCloseTo(before + 0.005);
});

test('pieces are revealed one by one, then together, and whatever else was drawn after them', async () => {
  const names = ['collectBuild', 'collectDraw', 'collectDrawList'].map((name) => `${FOLDER}collectBuild/${name}`);
  await stage(REWARDS, ...names);
  player.changeUser({ collectData: { freeCount: 0 } });
  await own({ [TICKET]: 5 });
  const vault = await open(names[0], 'TopFullScreen');
  tap(ui(vault, '_skip'));
  tap(ui(vault, '_btnFive'));
  const reveal = await opened(names[1]);
  for (let piece = 0; piece < 5; piece++) {
    // Taps count for nothing while a piece still comes in.
    tap(ui(reveal, '_bg'));
    run(1);
    tap(ui(reveal, '_bg'));
  }
  const list = await opened(names[2]);
  expect(ui(list, '_list').$ScrollViewE.getScrollviewDatas()).toHaveLength(5);
  tap(ui(list, '_btnOk'));
  const others = ui(await opened(REWARDS), '_items').$ScrollViewE.getScrollviewDatas<ItemAmount>();
  expect([others, player.count(TICKET)]).toEqual([[{ id: MARK, num: 5 }], 0]);
});

test('a piece is as likely in the list of its room as in that of all', async () => {
  const path = `${FOLDER}collectBuild/collectBuildPool`;
  await stage(path);
  // Four pieces share half of the draws; one of them belongs to the third room.
  const pool = await open(path, 'Canvas', (node) => node.getComponent(DizaView)!.setData({ group: [[3, 5_000]] }));
  tap(ui(pool, '_tabs').children.find(({ name }) => name === '3')!);
  expect(ui(pool, '_list').$ScrollViewE.getScrollviewDatas()).toEqual([{ id: 8810, odds: 1_250 }]);
});

test('who leaves while the pieces gather sees them all the same, and cannot draw twice meanwhile', async () => {
  const names = ['collectBuild', 'collectDraw'].map((name) => `${FOLDER}collectBuild/${name}`);
  await stage(...names);
  await own({ [TICKET]: 2 });
  const vault = await open(names[0], 'TopFullScreen');
  // As the player has left it the last time.
  expect(ui(vault, '_skip').$Toggle.isChecked).toBe(true);
  tap(ui(vault, '_skip'));
  tap(ui(vault, '_btnOne'));
  await vi.waitUntil(() => player.count(TICKET) === 1 && ui(vault, '_light').active);
  tap(ui(vault, '_btnOne'));
  vault.destroy();
  await opened(names[1]);
  expect(player.count(TICKET)).toBe(1);
});

test('themes follow each other, and their tasks are claimed once', async () => {
  const DAY = 86_400_000;
  const now = Invoke.userData.getServerTime();
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(now);
  expeditionThemeHelper.mergeBagData({ order: 2, groupStartTime: now - DAY, themeStartTime: 0 });
  const { getCurGroupTotalTime, getThemeLeaveTime, isEnableReceive, isUnlockTheme } = expeditionThemeHelper;
  expect([getCurGroupTotalTime(), getThemeLeaveTime(2), getThemeLeaveTime(1)]).toEqual([7 * DAY, 2 * DAY, 0]);
  expect([1, 2, 3].map(isUnlockTheme)).toEqual([true, true, false]);
  expect([1, 2, 3].map(isEnableReceive)).toEqual([true, false, false]);
  await new Promise((done) => expeditionThemeHelper.receive({ id: 1 }, done));
  expect([isEnableReceive(1), ReminderProxy.getReminderCount(Red.expeditionTheme)]).toEqual([false, 0]);
});
