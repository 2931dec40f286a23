import { expect, test } from 'vitest';
import { reportOf } from '@/testing/report';
import { answer } from '../../args';
import { runBattle } from '../../battle/battles';
import { OTHERS } from '../../others';
import { routes, World } from '../../world';

test('whoever was plundered has less on the point', () => {
  const player = new World().player('demo');
  const ask = <T>(route: string, body = {}) => answer(routes.get(`game.pvpMineHandler.${route}`)!, player, body) as T;
  const { userId } = OTHERS[9];
  const worth = () => ask<{ pointValue: number }>('getPointValue', { userId }).pointValue;
  const before = worth();
  const [type, mapId] = [2, '28_2_4'];
  ask('battleStart', { type, lev: 4, area: 2, point: 3, onlyPlunder: 1 });
  runBattle(player, reportOf([{}], { mapId }));
  const { rewards } = ask<{ rewards: { num: number }[] }>('battleEnd', { uuid: '', mapId });
  expect(before - worth()).toBe(rewards[0].num);
});
