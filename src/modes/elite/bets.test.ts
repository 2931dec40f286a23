import { FIRST_CUP } from '@demo/features/modes/elite';
import { useDemo } from '@demo/testing';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { pvpEliteHelper } from './pvpEliteHelper';
import { ELITE_STATUS } from './records';

const SCREEN = 'mainScene/prefabs/pvpElite/pvpElite';
const ROOM = 'mainScene/prefabs/pvpEliteInteract/pvpEliteInteract';
const BET = `${ROOM}Bet`;
const SECOND = 1_000;

await useDemo();
/** Of the first match: bets are taken from second 9 to 54, and paid from 77 on. */
const goTo = (second: number): void => void vi.setSystemTime(FIRST_CUP + second * SECOND);

beforeAll(async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  goTo(20);
  await login();
  await stage(SCREEN, ROOM, BET, 'public/prefabs/getItems');
});
afterAll(() => void vi.useRealTimers());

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
  await vi.waitUntil(() => pvpEliteHelper.getGussInfo()?.status === 3, 3_000);
  const { winTeamId, battleUuid } = pvpEliteHelper.getGussInfo()!;
  expect([Boolean(battleUuid), late.isValid]).toEqual([true, false]);
  expect(pvpEliteHelper.getGussCoin()).toBe(coins - 100 + (winTeamId === 1 ? Math.floor(100 * oddsA) : 0));
});
