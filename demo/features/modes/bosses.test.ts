import { sumBy } from 'es-toolkit';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { BattleResultData } from '@/battle/BattleInfo';
import { reportOf, unitOf } from '@/testing/report';
import { ActivityType } from '@/timed/activityTypes';
import { answer } from '../../args';
import { runBattle, runningBattles } from '../../battle/battles';
import * as fights from '../../battle/fight';
import { Deed, whenTold } from '../../deeds';
import { DAY } from '../../durations';
import { Refusal } from '../../feature';
import { EMPTIED } from '../../merge';
import { DIAMOND, type Player } from '../../player';
import { routes, settle, turnDay, World } from '../../world';
import { guildOf } from '../guild/guild';

const MONDAY = Date.UTC(2026, 5, 1, 4);

let player: Player;
beforeEach(() => {
  vi.useFakeTimers({ now: MONDAY, toFake: ['Date'] });
  player = new World().player('captain');
});
afterEach(() => void vi.useRealTimers());

const ask = <T>(route: string, body = {}): T => answer(routes.get(`game.${route}`)!, player, body) as T;

function win(route: string, mapId: string, fight: Partial<BattleResultData> = {}): { rewards: object[] } {
  runBattle(player, reportOf([fight], { mapId }));
  return ask(route, { uuid: '', mapId });
}

/** Beats a boss, with so much damage. */
const beat = (handler: string, mapId: string, defHurt = 0) =>
  win(`${handler}.battleEnd`, mapId, { heroDataArr2: [unitOf(2, 2, 5, { defHurt })] });

test('whoever is the first to clear a floor gets the reward for it, once', () => {
  const bosses: [handler: string, claim: (id: number) => object, mapId: string, id: number, diamonds: number][] = [
    ['annihilationBattleHandler', (id) => ({ id }), '12_1_9', 109, 280],
    ['fortressHandler', (stageId) => ({ stageId }), '15_1_10', 110, 280],
  ];
  for (const [handler, claim, mapId, id, diamonds] of bosses) {
    const receive = () => ask(`${handler}.getFirstReward`, claim(id));
    expect(receive).toThrow(Refusal);
    for (let floor = 4; floor < 10 && handler === 'fortressHandler'; floor++) beat(handler, `15_1_${floor}`);
    beat(handler, mapId);
    expect(JSON.stringify(ask(`${handler}.getFirstData`))).toContain(`"userId":${player.userId}`);
    const before = player.count(DIAMOND);
    receive();
    expect(player.count(DIAMOND) - before).toBe(diamonds);
    expect(receive).toThrow(Refusal);
  }
});

test('whoever was the first to clear a floor is among those who have, and so is the player once he has won', () => {
  const clearersOf = (stageId: number): number[] => {
    const told = ask<{ annihilationClearList: { userId: number }[] }>('annihilationBattleHandler.getMinPowerList', {
      stageId,
    });
    return told.annihilationClearList.map(({ userId }) => userId);
  };
  const { annihilationList } = ask<{ annihilationList: { id: number; userId: number }[] }>(
    'annihilationBattleHandler.getFirstData',
  );
  for (const { id, userId } of annihilationList) expect(clearersOf(id)).toContain(userId);
  expect(clearersOf(109)).toEqual([]);
  beat('annihilationBattleHandler', '12_1_9');
  expect(clearersOf(109)).toEqual([player.userId]);

  win('thunderSpaceHandler.endChallenge', '31_201', { round: 14 });
  // The fewest rounds, the first and the least power.
  const { recordMap } = ask<{ recordMap: Record<number, { userId: number }> }>(
    'thunderSpaceHandler.getBattlePassRecord',
    { fbId: 201 },
  );
  expect(Object.values(recordMap).map(({ userId }) => userId === player.userId)).toEqual([false, false, true]);
});

test('who sweeps after all floors were passed is paid for the last one', () => {
  const grades = Array.from({ length: 12 }, () => 1);
  player.changeUser({ annihilationData: { battleInfo: { 1: grades }, battleNum: 0 } });
  const { rewards } = ask<{ rewards: object[] }>('annihilationBattleHandler.sweep', { type: 1 });
  expect(rewards).toContainEqual({ id: 2, num: 36_000 });
});

test('tiers of damage pay once in each week', () => {
  const paid = (damage: number) => beat('fortressHandler', '15_1_4', damage).rewards.length > 0;
  expect([120_000, 60_000, 60_000].map(paid)).toEqual([true, false, true]);
  player.present += 7;
  expect(ask('fortressHandler.getList', { type: 1 })).toMatchObject({ maxHurt: 0, reward: [] });
  expect(paid(120_000)).toBe(true);
});

test('what the damage of a boss campaign has earned comes by mail when it ends, not with the next one', () => {
  const [without, withDamage] = [0, 120_000].map((damage) => {
    vi.setSystemTime(MONDAY);
    player = new World().player('captain');
    beat('worldBossHandler', '105_1_1', damage);
    vi.setSystemTime(MONDAY + 3 * DAY);
    turnDay(player);
    settle(player);
    const mailed = player.data.mails.flatMap(({ reward = [] }) => reward);
    return sumBy(mailed, ({ id, num }) => (id === 1102 ? num : 0));
  });
  expect(withDamage - without).toBe(3);
});

test('a sweep of thunder space pays for the best grade of the season, and each floor has records of its own', () => {
  player.changeUser({ thunderSpaceData: { floorDataMap: EMPTIED } });
  const { rewards } = win('thunderSpaceHandler.endChallenge', '31_201', { round: 14 });
  const { rewardArr } = ask<{ rewardArr: object[] }>('thunderSpaceHandler.sweep');
  expect(rewards).toEqual(expect.arrayContaining(rewardArr));
  const records = [201, 212].map((fbId) => ask('thunderSpaceHandler.getBattlePassRecord', { fbId }));
  expect(records[0]).not.toEqual(records[1]);
});

test('tasks count the fights against bosses, whatever the mode', () => {
  const counted = vi.fn();
  whenTold(Deed.bossFight, counted);
  ask('fantasyBattleHandler.enter');
  ask('fantasyBattleHandler.challenge', { helpUserId: player.userId });
  const fantasy = [...runningBattles(player).values()].at(-1)!;
  ask('fantasyBattleHandler.endChallenge', { uuid: '', mapId: fantasy.mapId });
  beat('annihilationBattleHandler', '12_1_1');
  beat('fortressHandler', '15_1_4');
  beat('treasureHandler', '102_1_1');
  beat('dimensionWarHandler', '14_3_1_0');
  expect(counted).toHaveBeenCalledTimes(5);
});

test('fights for damage count as won, as they end with a victory for the player', () => {
  const counted = vi.fn();
  whenTold(Deed.win, counted);
  const [type, activityId] = [ActivityType.infiniteChallenge, ActivityType.infiniteChallenge * 10];
  const fights: [mapId: string, route: string, args?: object][] = [
    ['105_1_1', 'worldBossHandler.battleEnd'],
    ['15_1_4', 'fortressHandler.battleEnd'],
    ['103_2_1', 'treasureHandler.battleEnd'],
    [`513_${activityId}_1_4`, 'activityHandler.handle', { activityId, mode: 2 }],
  ];
  for (const [mapId, route, args] of fights) {
    runBattle(player, { ...reportOf([{}], { mapId }), winTeamId: 2 });
    const body = args ? { type, args: { ...args, mapId } } : { uuid: '', mapId };
    expect(ask(route, body)).toMatchObject({ bWin: true });
  }
  expect(counted).toHaveBeenCalledTimes(4);
});

test('no boss comes out of a fight healthier than it went in, whatever its followers have repaired', () => {
  const wounds = () => [
    player.data.fantasyBattleData.bossMap![player.userId].hpPercent,
    guildOf(player).guildBossMap!.bossHpMap!.hp,
  ];
  const before = wounds();
  const repaired = vi.spyOn(fights, 'fight').mockImplementation((_own, { heroes }, uuid) => {
    const heroDataArr2 = heroes.map(({ data }) => ({ ...data, _hp: data.hpMax }));
    return { ...reportOf().result[0], uuid, winTeamId: 2, heroDataArr2 };
  });
  ask('fantasyBattleHandler.challenge', { helpUserId: player.userId });
  ask('guildHandler.battle', { bossId: guildOf(player).guildBossMap!.bossId });
  repaired.mockRestore();
  const battles = [...runningBattles(player).values()].map(({ mapId }) => mapId);
  ask('fantasyBattleHandler.endChallenge', { uuid: '', mapId: battles[0] });
  ask('guildHandler.battleEnd', { uuid: '', mapId: battles[1] });
  expect(wounds()).toEqual(before);
});
