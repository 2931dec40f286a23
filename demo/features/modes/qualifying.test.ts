import { expect, test } from 'vitest';
import type { PvpBattleRecord } from '@/modes/records/PvpBattleRecord';
import { reportOf } from '@/testing/report';
import { answer } from '../../args';
import { runBattle } from '../../battle/battles';
import { routes, World } from '../../world';

test('whoever looks into another group finds the own place again', () => {
  const player = new World().player('demo');
  const placeIn = (group: number): number => {
    answer(routes.get('game.pvpQualifyingHandler.selectGroup')!, player, { group });
    return player.data.userData.pvpQualifyingData.rank;
  };
  player.changeUser({ pvpQualifyingData: { rank: 4 } });
  expect([placeIn(2), placeIn(1)]).toEqual([17, 4]);
});

test('a battle is listed with the places that the ranking shows after it', () => {
  const player = new World().player('demo');
  const ask = <T>(route: string, body = {}) =>
    answer(routes.get(`game.pvpQualifyingHandler.${route}`)!, player, body) as T;
  const ranks = () => ask<{ list: { userId: number; rank: number }[] }>('getRankList', { group: 1 }).list;
  const { userId } = ranks().find(({ rank }) => rank === player.data.userData.pvpQualifyingData.rank - 2)!;
  const mapId = `4_${userId}`;
  runBattle(player, reportOf([{}], { mapId }));
  ask('challengeSettlement', { mapId });
  const [{ defUserInfo }] = ask<{ list: PvpBattleRecord[] }>('getBattleList').list;
  expect(ranks()).toContainEqual(expect.objectContaining({ userId, rank: defUserInfo.rank }));
});
