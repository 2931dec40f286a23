/*
 * Follows map ids through the small tables below to a map, a title and a list of things to
 * preload. The tables are set anew before each test, and the map and preload tests first make
 * their report the current one, since BattleInfoMgr answers for that one.
 */
import { beforeEach, expect, test } from 'vitest';
import '@/app/AppMain';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { reportOf, strike, unitOf } from '@/testing/report';
import { useTables } from '@/testing/tables';
import { BattleInfoMgr } from './BattleInfoMgr';
import { battleModes } from './battleModes';
import { setBattleNameByMapId } from './battleTitle';
import { PlayBattleInfo } from './PlayBattleInfo';

beforeEach(() => {
  useTables({
    principal_chapter: [
      { id: 10305, chapter: 3, lev_show: 5, mapid: 'battle3dMap_054' },
      { id: 10000, chapter: 0, lev_show: 1, mapid: 'battle3dMap_055' },
    ],
    fb_hunt_finalevent: [{ event_id: 7, event_name: 'The last one' }],
    fb_fort_floor: [{ fb_id: 41, unit_id: 9, mapid: '' }],
    npc: [{ group: 9, pos1: 0, pos2: 501, pos3: 0, pos4: 0, pos5: 502, pos6: 0, pos7: 0, pos8: 0, pos9: 0 }],
    C_skillActive: [
      { id: 100, skillBG: '0', skillLight: '0', ani: '', hitAni: '', missile: '' },
      { id: 101, skillBG: '0', skillLight: 'ray', ani: 'burst,spark', hitAni: 'hit;blast', missile: 3 },
    ],
  });
});

const shown = (mapId: string): void =>
  BattleInfoMgr.setCurPlayBattleInfo(new PlayBattleInfo(reportOf([{}], { mapId })));

// The first id finds its chapter row and takes the map from it. The second row names
// battle3dMap_055, one past the last field, so the usual map replaces it, as it does for the third
// id.
test.each([
  ['1_10305_1_0', 'battle3dMap_054'],
  ['1_10000_1_0', 'battle3dMap_050'],
  ['20_5', 'battle3dMap_050'],
])('the battle %s is fought on %s', (mapId, map) => {
  shown(mapId);
  expect(BattleInfoMgr.getMapIdByBattleData()).toBe(map);
});

// Chapter 3 and lev_show 5 make "3-5", while chapter 0 leaves the name empty. Event 7 has a row
// with a name of its own.
test.each([
  ['1_10305_1_0', ['3_battleEnd14', ['3-5']]],
  ['1_10000_1_0', ['3_battleEnd14', ['']]],
  ['22_1_7', ['The last one', []]],
  ['22_1_0', null],
])('the battle %s is called %j', (mapId, title) => {
  // Stays null when init is never called, which is what the last id expects.
  let called: unknown[] | null = null;
  const label = {
    init: (...words: unknown[]) => {
      called = words;
    },
  };
  setBattleNameByMapId(label as never, mapId);
  expect(called).toEqual(title);
});

test('a fort loads what its skills show, and whom the next wave brings', () => {
  const fight = { recordArr: [strike(1), strike(1, [], { skillId: 101 })], heroDataArr1: [unitOf(1, 1, 5)] };
  const fort = { floors: 'fb_fort_floor', getNextFbId: () => 0, beforeChallenge() {} } as const;
  battleModes[BATTLE_SCENE.PVE_FORT] = { fort };
  // The id carries 40, and the preloaded wave is that of floor 41: its unit_id 9 leads to npc
  // group 9, where only the places other than 0 give monsters.
  BattleInfoMgr.setCurPlayBattleInfo(new PlayBattleInfo(reportOf([fight], { mapId: '10_1_40' })));
  expect(BattleInfoMgr.getBattlePreloadList()).toEqual([
    { skillBG: '', skillLight: 'ray', ani: ['burst', 'spark'], hitAni: ['hit', 'blast'], missile: 3 },
    { monsterId: 501 },
    { monsterId: 502 },
  ]);
});
