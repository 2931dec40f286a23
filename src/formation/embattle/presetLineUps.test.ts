/*
 * Checks that loading a saved preset into one queue leaves no unit, tech or skill in two queues at
 * once. Tables, owned units and saved line-ups are set up anew for each test; both queues are
 * edited in the first test and only the second queue in the other. The expected values are the
 * queues that the manager holds afterwards.
 */
import { beforeEach, expect, it } from 'vitest';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { useTables } from '@/testing/tables';
import { ownUnits } from '@/testing/units';
import { CurEmbattleMgr as Cur } from '../CurEmbattleMgr';
import type { EmbattleParam } from '../EmbattleParam';
import { conflicts, delOtherQueueRepeat, getConstSceneList, setCurQueueFromConstScene } from './presetLineUps';

const [TOP, PRESET] = [BATTLE_SCENE.PVP_TOP, BATTLE_SCENE.FORMATION_2];
/**
 * Unit 1 is named here by its copy 'a2', so it clashes with 'a' in the first queue by number and
 * not by alias; 'sold' is no unit of the player and clashes with nothing.
 */
const preset = { formationId: 3, heroIdAliasList: ['a2', 'c', 'sold'], techId: 2, exSkillList: [7, null] };

/** Edits the second of two queues; the first has another copy of a unit of the preset, its tech and its skill. */
function edit(more: Partial<EmbattleParam> = {}): void {
  Cur.setCurEmbattleQueueId(2);
  Cur.initEmbattleInfo({ battleScene: TOP, queueTotal: 2, ...more }, () => {});
}

beforeEach(() => {
  const hero = [1, 2, 3].map((id) => ({
    id,
    name: `unit${id}`,
    race: 1,
    job: 1,
    head: '',
    spineBones: '',
    model_scale: 1,
  }));
  const ex_skill = [{ ex_id: 7, skill_name: 'skill7' }];
  useTables({ hero, ex_skill, mothership_tech: [{ type: 2, name: 'tech2' }] });
  ownUnits({ a: { id: 1 }, a2: { id: 1 }, b: { id: 2 }, c: { id: 3 } });
  const first = { heroIdAliasList: ['a', 'b'], techId: 2, exSkillList: [7, 8] };
  const atkAndDefMap = { [`${TOP}-1`]: [first], [`${PRESET}-1`]: [preset] };
  Invoke.userData.clearUserInfo();
  Invoke.userData.setUserInfo({ commonCountData: { atkAndDefMap } });
});

it('a preset takes what it needs from the other queues, which the player is told before', () => {
  edit();
  const { scene, battleTeamInfo } = getConstSceneList()[0];
  expect([scene, conflicts(battleTeamInfo)]).toEqual([
    PRESET,
    ['unit1', 'tech2', 'skill7'].map((key) => `<LAN>${key}</LAN>`),
  ]);
  // 'a' has to go although the preset names 'a2', while 'b' and skill 8 stay in their places.
  delOtherQueueRepeat(battleTeamInfo);
  setCurQueueFromConstScene(battleTeamInfo);
  expect(Cur.getCurBattleData()).toMatchObject([
    { heroIdAliasList: [null, 'b'], techId: null, exSkillList: [null, 8] },
    { ...preset, tacticsType: null, reinforceIdList: [null, null, null, null] },
  ]);
});

it('where only one queue is edited, the others keep what they have saved', () => {
  // The first queue gives nothing up here: its saved 'a', tech 2 and skill 7 are struck from the
  // copy instead, which leaves only 'c'.
  edit({ onlyEditCurTeam: true });
  setCurQueueFromConstScene({ ...preset, heroIdAliasList: ['a', 'c'] });
  expect(Cur.getCurBattleDataByQueueId(2)).toMatchObject({
    heroIdAliasList: [null, 'c'],
    techId: null,
    exSkillList: [null, null],
  });
});
