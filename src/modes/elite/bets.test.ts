import { FIRST_CUP } from '@demo/features/modes/elite';
import { useDemo } from '@demo/testing';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { getItems } from '@/bag/getItems';
import { BattleRecordMgr } from '@/battle/BattleRecordMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { exact } from '@/core/exact';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { login, showNotices } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { eliteConfig } from '@/ui/widgets/eliteConfig';
import type { pvpElite } from './pvpElite';
import { pvpEliteHelper } from './pvpEliteHelper';
import { ELITE_STATUS } from './records';

const SCREEN = 'mainScene/prefabs/pvpElite/pvpElite';
const ROOM = 'mainScene/prefabs/pvpEliteInteract/pvpEliteInteract';
const BET = `${ROOM}Bet`;
const SCHEDULE = 'mainScene/prefabs/pvpEliteSchedule/pvpEliteSchedule';
const TASKS = 'mainScene/prefabs/pvpEliteTask/pvpEliteTask';
const RESULT = 'mainScene/prefabs/pvpElite/pvpEliteEnd';
const WAR = 'mainScene/prefabs/pvpColstar/pvpColstarPreview';
const BAG = 'mainScene/prefabs/bagPrefab/bagPrefab';
const SECOND = 1_000;

const demo = await useDemo();
/** Of the first match: bets are taken from second 9 to 54, and paid from 77 on. */
const goTo = (second: number): void => void vi.setSystemTime(FIRST_CUP + second * SECOND);

beforeAll(async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  goTo(20);
  await login();
  await stage(SCREEN, ROOM, SCHEDULE, BET, TASKS, RESULT, BAG, 'public/prefabs/getItems');
});
afterAll(() => void vi.useRealTimers());

it('shows results in the open bracket, though the live room was never opened', async () => {
  const schedule = await open(SCHEDULE);
  const ask = vi.spyOn(pvpEliteHelper, 'requestSchedule');
  pvpEliteHelper.on_pve_elite_battle_result_change({ winTeamId: 1 });
  pvpEliteHelper.on_pve_elite_status_change({ status: 3 });
  expect(ask).toHaveBeenCalledOnce();
  ask.mockRestore();
  schedule.destroy();
});

it('takes a bet from the live room once, and pays it when the match is over', async () => {
  expect(pvpEliteHelper.getPveEliteData()?.status).toBe(ELITE_STATUS.playing);
  const screen = await open(SCREEN, 'TopFullScreen');
  // A lost connection has left the channel, whatever page is shown.
  const request = vi.spyOn(Invoke.Net, 'request');
  Invoke.Event.emit(EventKeyEnum.login_succ);
  expect(request.mock.calls.map(([route]) => route)).toContain('game.pveEliteHandler.enterChannel');
  request.mockRestore();

  tap(screen.findDescendant('_btnInteract')!);
  const support = await vi.waitUntil(() => {
    run(0.1);
    const button = screen.findDescendant('_btnSupportL');
    return pvpEliteHelper.getGussInfo() && button?.$Button.interactable && button;
  });
  const coins = pvpEliteHelper.getGussCoin();
  goTo(22);
  tap(support);
  const dialog = await opened(BET);
  goTo(24);
  tap(dialog.findDescendant('_btnAdd')!);
  goTo(26);
  tap(dialog.findDescendant('_btnBet')!);
  await vi.waitUntil(() => pvpEliteHelper.getGussBetCoin() === 100);
  expect([pvpEliteHelper.getGussCoin(), support.$Button.interactable]).toEqual([coins - 100, false]);

  const { userA, oddsA = 0 } = pvpEliteHelper.getGussInfo()!;
  expect(userA?.userId).toBe(Invoke.userData.getUserInfo().userId);
  const late = await open(BET);
  goTo(80);
  await vi.waitUntil(() => pvpEliteHelper.getGussInfo()?.status === 3);
  const { winTeamId, battleUuid } = pvpEliteHelper.getGussInfo()!;
  expect([Boolean(battleUuid), late.isValid]).toEqual([true, false]);
  expect(pvpEliteHelper.getGussCoin()).toBe(coins - 100 + (winTeamId === 1 ? Math.floor(exact(100 * oddsA)) : 0));
});

it('tells of coins once, and leaves whoever has gone on to another screen there', async () => {
  showNotices();
  const show = vi.spyOn(getItems, 'show').mockReturnValue();
  const told = () => show.mock.calls.map(([{ getItemList }]) => getItemList?.[0]?.num);
  const played = vi.spyOn(BattleRecordMgr, 'playBattleVideo').mockReturnValue();
  const coins = pvpEliteHelper.getGussCoin();
  const tasks = await open(TASKS);
  tap(tasks.findDescendant('_btnReceive')!);
  await vi.waitUntil(() => pvpEliteHelper.getGussCoin() === coins + 50);
  pvpEliteHelper.on_pve_elite_guss_change({ coin: coins + 50 });
  pvpEliteHelper.on_pve_elite_guss_change({ coin: coins + 80 });
  await vi.waitUntil(() => told().includes(30));
  expect(told().filter((num) => num === 50)).toHaveLength(1);

  pvpEliteHelper.on_pve_elite_battle_result_change({ battleUuid: 'b1' });
  const other = await open(BAG, 'TopFullScreen');
  pvpEliteHelper.on_pve_elite_battle_result_change({ battleUuid: 'b2' });
  expect(played.mock.calls.map(([uuid]) => uuid)).toEqual(['b1']);
  other.destroy();

  const { userA, userB } = pvpEliteHelper.getGussInfo()!;
  pvpEliteHelper.on_pve_elite_battle_change({ userA, userB });
  expect(pvpEliteHelper.getGussInfo()!.battleUuid).toBeUndefined();
});

it('tells whoever has watched to the end how the championship went for them, though the line was lost', async () => {
  // The last moment of the day at the latest: the next one brings notices of its own.
  goTo(1_800);
  demo.drop();
  await vi.waitUntil(() => pvpEliteHelper.getPveEliteData()?.status === ELITE_STATUS.free);
  const result = await vi.waitUntil(() => {
    // Once a month another notice comes before.
    Invoke.Loader.findPrefabNode(WAR)?.destroy();
    return Invoke.Loader.findPrefabNode(RESULT);
  });
  run(0.1);
  expect(Number(result.findDescendant('_labMatchCount')!.$Label.string)).toBeGreaterThan(0);
});

it('shows in the live room what was spent on another page', async () => {
  const screen = Invoke.Loader.findPrefabNode(SCREEN)!;
  const [coin] = eliteConfig('pveElite_scripItem');
  const player = demo.player('tester');
  const tabs = screen.getComponent<pvpElite>('pvpElite')!;
  tabs.setSelectTab('hall');
  player.spend([{ id: coin, num: 10 }]);
  tabs.setSelectTab('interact');
  await vi.waitUntil(() => screen.findDescendant('_labItemCount')!.$Label.string === `${player.count(coin)}`);
});
