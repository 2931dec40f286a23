/*
 * Plays made-up reports through PlayBattleInfo and checks where it stands after each move, and
 * whom and which halos it yields. The first tests step or jump through the fights of one report.
 * The last one goes through BattleInfoMgr, which holds the report being played, so it has to be
 * set there before races and halos are asked for.
 */
import { expect, test } from 'vitest';
import { hit, reportOf, strike, unitOf } from '@/testing/report';
import { useTables } from '@/testing/tables';
import { BattleInfoMgr } from './BattleInfoMgr';
import { PlayBattleInfo } from './PlayBattleInfo';

test('a report is over after its last fight, which stays there to be looked at', () => {
  const info = new PlayBattleInfo(reportOf([{ uuid: 'a' }, {}, { uuid: 'c' }]));
  info.playNextBattleData();
  info.playNextBattleData();
  const last = info.getCurPlayBattleData();
  expect([info.isEnd(), info.getCurBattleData().uuid]).toEqual([false, 'c']);
  info.playNextBattleData();
  // The third call raises the index to 3, which is the number of fights, so the end is flagged and
  // the last fight object is kept.
  expect([info.isEnd(), info.getCurBattleIndex(), info.getCurPlayBattleData()]).toEqual([true, 3, last]);
});

test('an old progress never points past the last fight', () => {
  const recordArr = [strike(1, [hit(2, -10, 90)]), { end: 1 as const }];
  const info = new PlayBattleInfo(reportOf([{}, { recordArr }]));
  // Index 7 is cut to 1, the last of two fights. One strike counts as played, so unit 2 stands at
  // 90 and the record with index 1 is next.
  info.setPlayProgress({ battleDataIndex: 7, battleSkillCount: 1 });
  const fight = info.getCurPlayBattleData();
  expect([info.getCurBattleIndex(), fight.getHeroSurplusHp(2), fight.getCurRecord()?.index]).toEqual([1, 90, 1]);
});

test.each([
  [1, { userId: 5 }, { userId: 6 }, 5],
  [2, { userId: 5 }, { userId: 6 }, 6],
  [2, { userId: 5 }, null, null],
])('side %d wins between %j and %j', (winTeamId, userData1, userData2, winner) => {
  // The second fight has other users, 8 and 9, so a winner read from there would fail the test.
  const fights = [
    { userData1, userData2 },
    { userData1: { userId: 8 }, userData2: { userId: 9 } },
  ];
  expect(new PlayBattleInfo(reportOf(fights, { winTeamId })).getWinUserId()).toBe(winner);
});

test('the halos of a team come from the races of its units', () => {
  const halo = { halo_type: 1, hpMaxPer: 100, atkPer: 50 };
  useTables({
    hero: [
      { id: 10, race: 1 },
      { id: 11, race: 2 },
    ],
    monster: [{ bid: 10, race: 2 }],
    combat_halo: [
      { ...halo, id: 1, pos_info: [[0, 2]] },
      { ...halo, id: 2, pos_info: [[0, 3]] },
      { ...halo, id: 3, pos_info: [[0, 4]] },
      { ...halo, id: 4, pos_info: [[1, 2]] },
      { ...halo, id: 5, halo_type: 2, pos_info: [[0, 2]] },
    ],
  });
  const of = (heroId: number, type = 0) => unitOf(heroId, 1, 1, { heroId, type });
  // The empty place is skipped. Unit 10 with type 3 takes its race from the monster row, 2, not
  // from the hero row, 1.
  const heroDataArr1 = [of(10), null, of(11), of(10, 3), of(11), of(10)];
  BattleInfoMgr.setCurPlayBattleInfo(new PlayBattleInfo(reportOf([{ heroDataArr1 }])));
  expect(BattleInfoMgr.getRacesByCurBattleDataTeamId(1)).toEqual([1, 2, 2, 2, 1]);
  // With three units of race 2 and two of race 1, only the row with 3 is expected of rows 1 to 3,
  // which differ just in that number. Row 5 has another halo_type and stands beside it.
  expect(BattleInfoMgr.getHalosByCurBattleDataTeamId(1)).toEqual([2, 4, 5]);
});
