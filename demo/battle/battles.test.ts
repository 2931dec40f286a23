import { pick } from 'es-toolkit';
import { afterEach, expect, test, vi } from 'vitest';
import '@/core/ConfigManager';
import type { CampaignBattle } from '@/modes/pve/boss_campaign/pveBossCampaignHelper';
import { reportOf } from '@/testing/report';
import { answer, argsOf } from '../args';
import { type Body, Refusal } from '../feature';
import { guildOf } from '../features/guild/guild';
import type { Player } from '../player';
import { routes, turnDay, World } from '../world';
import { runBattle, runningBattles } from './battles';

/*
 * A battle can be left, and settled when the boss that was fought is gone; but only as what it was.
 */

const WEEK = 7 * 86_400_000;
const ask = <T>(player: Player, route: string, body: Body = {}): T =>
  answer(routes.get(`game.${route}`)!, player, body) as T;

afterEach(() => void vi.useRealTimers());

test.each([
  ['the next boss', 1, [1]],
  ['the next season', 3, []],
])('a battle of the campaign that is settled with %s counts for the one that was fought', (_with, weeks, killed) => {
  vi.useFakeTimers({ now: Date.UTC(2026, 5, 3, 12), toFake: ['Date'] });
  const player = new World().player('captain');
  const now = () => ask<CampaignBattle>(player, 'worldBossHandler.getList');
  const { type, floor } = now();
  ask(player, 'worldBossHandler.battleStart', { type, floor });
  vi.setSystemTime(Date.now() + weeks * WEEK);
  turnDay(player);
  const before = now();
  const mapId = `105_${type}_${floor}`;
  const { damage } = ask<{ damage: number }>(player, 'worldBossHandler.battleEnd', { uuid: '', mapId });
  expect(damage).toBeGreaterThan(0);
  expect(now()).toEqual(before);
  expect(player.data.worldBossSeasonData.killed).toEqual(killed);
});

test('a battle against a boss of the guild that has fallen since leaves the next one alone', () => {
  const player = new World().player('demo');
  const { bossId } = guildOf(player).guildBossMap!;
  const record = () => structuredClone(guildOf(player).guildBossMap!);
  const doneTo = (id: number) =>
    (player.data.userData.userBossMap as Record<number, { allHurt?: number }>)[id]?.allHurt;
  ask(player, 'guildHandler.battle', { bossId });
  guildOf(player).guildBossMap!.bossHpMap!.hp = 1;
  ask(player, 'guildHandler.sweep');
  const [next, before] = [record(), doneTo(bossId)!];
  expect(next.bossId).toBe(bossId + 1);
  const { totalDamage } = ask<{ totalDamage: number }>(player, 'guildHandler.battleEnd', {
    uuid: '',
    mapId: `17_${bossId}`,
  });
  expect(totalDamage).toBeGreaterThan(0);
  expect([record(), doneTo(bossId), doneTo(bossId + 1)]).toEqual([next, before + totalDamage, undefined]);
});

test('no mode settles the battle of another', () => {
  const player = new World().player('demo');
  const won = reportOf([{}], { mapId: '999_1_1_1' });
  runBattle(player, won);
  const before = structuredClone(player.data.bagData);
  for (const [route, handler] of routes) {
    const args = Object.keys(argsOf(handler));
    if (!args.includes('mapId') || route.includes('currency')) continue;
    try {
      void answer(handler, player, pick({ uuid: '', mapId: won.mapId }, args as 'mapId'[]));
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
    }
  }
  expect(runningBattles(player).get(999)?.battleData).toBe(won);
  expect(player.data.bagData).toEqual(before);
});

test('a floor of the tactic exercise that is skipped can’t be passed once more by the battle that was left', () => {
  const player = new World().player('demo');
  const floor = player.data.tacticExerciseData.floor + 1;
  ask(player, 'tacticExerciseHandler.challenge', { mapId: `36_${floor}_0`, bSkip: 0 });
  ask(player, 'tacticExerciseHandler.challenge', { mapId: `36_${floor}_1`, bSkip: 1 });
  const end = { uuid: '', mapId: `36_${floor}_0` };
  expect(() => ask(player, 'tacticExerciseHandler.battleEnd', end)).toThrow(Refusal);
});

const STAGE = 11_105;
test.each<[what: string, route: string, body: Body]>([
  ['a stage without its battle', 'threadHandler.finishEvent', { id: 1, branch: 0 }],
  ['a stage that was skipped', 'threadHandler.finishEvent', { id: 1, branch: 0, mapId: `1_${STAGE}_1_true` }],
  ['a stage by the battle of another', 'threadHandler.finishEvent', { id: 1, branch: 0, mapId: '1_10101_1_0' }],
  ['a stage by weaker enemies', 'threadHandler.joinEngagement', { id: 1, mapId: '1_10101_1_0' }],
  ['a level that its chapter doesn’t have', 'cracksHandler.battle', { chapterId: 1, lev: 45 }],
  [
    'with one unit in all places',
    'currencyHandler.setBattleData',
    { mode: 1, scene: 1, list: [{ heroIdAliasList: ['h_1', 'h_1', 'h_1'] }] },
  ],
])('nobody wins %s', (_what, route, body) => {
  const player = new World().player('captain');
  player.data.userData.threadData.threadId = STAGE;
  runBattle(player, reportOf([{}], { mapId: '1_10101_1_0' }));
  expect(() => ask(player, route, body)).toThrow(Refusal);
});
