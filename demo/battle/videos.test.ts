import { expect, test } from 'vitest';
import { BattleRecordMgr } from '@/battle/BattleRecordMgr';
import type { Clearance } from '@/battle/clearanceVideo';
import { AppConst } from '@/core/AppConst';
import type { PvpBattleRecord } from '@/modes/records/PvpBattleRecord';
import { reportOf } from '@/testing/report';
import { answer } from '../args';
import { useDemo } from '../testing';
import { routes } from '../world';
import { keepVideo, videoAt } from './videos';

const demo = await useDemo();
AppConst.BATTLE_VIDEO_URL_BASE = `${demo.address}/battle/`;

const ask = <T>(route: string, body = {}): T => answer(routes.get(route)!, demo.player('demo'), body) as T;

const listed = (route: string): [string, number][] =>
  ask<{ list: PvpBattleRecord[] }>(route).list.map(({ uuid, winTeamId }) => [uuid!, winTeamId]);

test.each([
  ['arenaHandler.getBattleList', () => listed('game.arenaHandler.getBattleList')],
  ['arena3TeamHandler.getHotBattleList', () => listed('game.arena3TeamHandler.getHotBattleList')],
  [
    'the clearances of a guild boss',
    () => {
      const { recordMap } = ask<{ recordMap: Record<string, Clearance[]> }>('game.currencyHandler.getClearanceList', {
        scene: 17,
        id: 8,
      });
      return recordMap['17_8'].map(({ battleUuid }): [string, number] => [battleUuid, 1]);
    },
  ],
])('every battle of a list can be watched, and ends as it says: %s', async (_what, battles) => {
  const list = battles();
  expect(list.length).toBeGreaterThan(0);
  for (const [uuid, winner] of list) {
    const report = await new Promise((done) => BattleRecordMgr.getBattleRecordByUuid(uuid, '', (_, got) => done(got)));
    expect(report).toMatchObject({ winTeamId: winner });
  }
});

test('a thousand battles in other lists cost a list none of its own', () => {
  const list = listed('game.arenaHandler.getBattleList');
  for (let i = 0; i < 1_000; i++) keepVideo(reportOf([{ uuid: `${i}` }]));
  expect(list.filter(([uuid]) => !videoAt(`/battle/${uuid}.bin`))).toEqual([]);
});
