import { beforeEach, describe, expect, it, vi } from 'vitest';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { copyJson } from '@/core/copyJson';
import { Invoke } from '@/core/services';
import '@/mainline/core/mainLineData';
import { battleDataHelper } from '@/player/battleDataHelper';
import type { SavedQueue } from '@/player/EmbattleQueueData';
import { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { useTables } from '@/testing/tables';
import { ownUnits } from '@/testing/units';
import { CurEmbattleMgr } from './CurEmbattleMgr';
import type { EmbattleParam } from './EmbattleParam';
import { lineUpModes } from './lineUpModes';

const S = BATTLE_SCENE;
const { ATTACK, DEFENSE } = BATTLE_MODE;

const HEROES = [
  [1, 3],
  [2, 3],
  [3, 1],
  [4, 2],
].map(([id, race]) => ({ id, race, job: 1, head: '', spineBones: '', model_scale: 1, star: 1 }));

function save(lineUps: Record<string, (SavedQueue | null)[]>): void {
  Invoke.userData.clearUserInfo();
  Invoke.userData.setUserInfo({ commonCountData: { atkAndDefMap: lineUps } });
}

const key = (scene: BATTLE_SCENE, mode = ATTACK): string => `${scene}-${mode}`;
const units = (...heroIdAliasList: (string | null)[]): SavedQueue => ({ heroIdAliasList });

/** Who stands in the queues once the line-up is loaded. */
function load(param: EmbattleParam, queueId = 1): (string | null)[][] {
  CurEmbattleMgr.setCurEmbattleQueueId(queueId);
  CurEmbattleMgr.initEmbattleInfo(param, () => {});
  return CurEmbattleMgr.getCurBattleData().map(({ heroIdAliasList }) => heroIdAliasList);
}

beforeEach(() => {
  useTables({ hero: HEROES, system_open: [{ id: 170, condition: '' }], reinforce_Config: [] });
  ownUnits({ a: { id: 1 }, a2: { id: 1 }, b: { id: 2 }, c: { id: 3 }, d: { id: 4 } });
  save({});
});

describe('loading a line-up', () => {
  it.each<[string, Record<string, (SavedQueue | null)[]>, EmbattleParam, (string | null)[][]]>([
    [
      'takes what is saved for its scene and mode',
      { [key(S.PVP_ING, DEFENSE)]: [units('a')], [key(S.MAIN)]: [units('b')] },
      { battleScene: S.PVP_ING, battleMode: DEFENSE },
      [['a']],
    ],
    [
      'begins with the main line-up where nothing is saved',
      { [key(S.MAIN)]: [units('b', null, 'sold')] },
      { battleScene: S.PVP_TOP, queueTotal: 2 },
      [['b', null, null], []],
    ],
    [
      'begins the elite hall with the defence of the arena',
      { [key(S.PVP_ING, DEFENSE)]: [units('c')], [key(S.MAIN)]: [units('b')] },
      { battleScene: S.PVP_ELITE },
      [['c']],
    ],
    [
      'begins it with the main line-up when nobody defends there',
      { [key(S.MAIN)]: [units('b')] },
      { battleScene: S.PVP_ELITE },
      [['b']],
    ],
    [
      'begins the first team of the star-map war with that of the main line, without the kinds in the others',
      { [key(S.PVP_COLSTAR)]: [null, units('a2', 'b')], [key(S.MAIN)]: [units('a', 'b', 'c'), units('d')] },
      { battleScene: S.PVP_COLSTAR, queueTotal: 3 },
      [[null, null, 'c'], ['a2', 'b'], []],
    ],
    [
      'stays empty when all who were saved are gone',
      { [key(S.PVP_TOP)]: [units('sold')], [key(S.MAIN)]: [units('b')] },
      { battleScene: S.PVP_TOP },
      [[null]],
    ],
    [
      'keeps the first of two copies of a unit',
      { [key(S.PVP_TOP)]: [units('a', 'b'), units('a2', 'c')] },
      { battleScene: S.PVP_TOP, queueTotal: 2 },
      [
        ['a', 'b'],
        [null, 'c'],
      ],
    ],
    [
      'fights the boss of a hunt with the hunters',
      { [key(S.PVE_HUNT)]: [units('d')] },
      { battleScene: S.PVE_TASK_HUNT },
      [['d']],
    ],
  ])('%s', (_, saved, param, expected) => {
    save(saved);
    expect(load(param)).toEqual(expected);
  });

  it('keeps a tech, a tactic and a skill in the first queue that has them', () => {
    const parts = { techId: 2, tacticsType: 1, exSkillList: [7, null] };
    const skill = { type: 1, positionLevel: 2, idAliasList: [] };
    const other = { ...parts, exSkillList: [8, 7], otherExSkillList: [skill] };
    save({
      [key(S.PVP_TOP)]: [
        { ...units('a'), ...parts },
        { ...units('b'), ...other },
      ],
    });
    load({ battleScene: S.PVP_TOP, queueTotal: 2 });
    expect(CurEmbattleMgr.getCurBattleData()).toMatchObject([
      parts,
      { techId: null, tacticsType: null, exSkillList: [8, null], otherExSkillList: [skill] },
    ]);
  });

  it("leaves out a friend's unit that has fought as often as it may", () => {
    useTables({ friendHelp: [{ id: 'crackDash', value: [3] }] });
    save({ [key(S.PVE_PLANE)]: [units('a', 'fh,7,x')] });
    const lend = (count: number) => {
      const rentHeroMap = {
        7: { x: { userId: 7, heroIdAlias: 'x', heroId: 2, level: 1, syncLevel: 0, star: 1, combat: 9 } },
      };
      Invoke.userData.setUserInfo({ friendHelpData: { rentHeroMap, pveRentCount: { [S.PVE_PLANE]: count } } });
      return load({ battleScene: S.PVE_PLANE });
    };
    expect([lend(2), lend(3)]).toEqual([[['a', 'fh,7,x']], [['a', null]]]);
  });

  it('keeps the formation of a line-up that begins with the units of another', () => {
    save({ [key(S.MAIN)]: [{ ...units('b'), formationId: 3, techId: 4, reinforceIdList: [9, null, null, null] }] });
    Invoke.bagData.mergeBagData({ reinforceMap: { r_1: { reinforceId: 9, level: 1, star: 1 } } }, true);
    load({ battleScene: S.PVP_TOP, formation_limit: [2] });
    expect(CurEmbattleMgr.getCurBattleDataByQueueId(1)).toMatchObject({
      formationId: 2,
      techId: 4,
      reinforceIdList: [9, null, null, null],
    });
  });

  it('places the units that a stage prescribes on the slots that it allows', () => {
    const stage = { id: 7, order: 2, must_id: [1, 3], unlock_id: [4], hint_text: '' };
    useTables({ story_challenge: [stage], event_special_train: [{ ...stage, formation: [4] }] });
    const activityStory = { activityId: 1, id: 7, order: 2 };
    expect(load({ battleScene: S.STORY, activityStory })).toEqual([['1', '3', null, null, null]]);
    const training = { battleScene: S.SPECIAL_TRAINING, activityStory, formation_limit: [4], pos_limit: [5, 7] };
    expect(load(training)).toEqual([[null, '1', null, '3', null]]);
    expect([1, 4].map(CurEmbattleMgr.isEmbattleMustHeroId)).toEqual([true, false]);
    expect([1, 4].map(CurEmbattleMgr.isEmbattleLockHeroId)).toEqual([false, true]);
  });

  it('keeps the line-up of each virtual drill on the device', () => {
    const drill = (pveSubType: number) => ({ battleScene: S.PVE_VIR, pveSceneParam: { pveSubType } });
    CurEmbattleMgr.setStoragePveVirEmbattle(2, [units('c')]);
    save({ [key(S.PVE_VIR)]: [units('d')] });
    expect([load(drill(2)), load(drill(3))]).toEqual([[['c']], [['d']]]);
  });

  it('never changes the parameters of its caller', () => {
    const param = Object.freeze({ battleScene: S.PVP_TOP, race_limit: Object.freeze([3, 2]) });
    load(param);
    CurEmbattleMgr.setCurBattleData_heroIdAliasList(1, ['a']);
    expect(param).toEqual({ battleScene: S.PVP_TOP, race_limit: [3, 2] });
  });
});

describe('queues', () => {
  beforeEach(() => void load({ battleScene: S.PVP_TOP, queueTotal: 2, race_limit: [3, 2] }));

  it('take skills and robots from each other', () => {
    CurEmbattleMgr.setCurBattleData_exSkillIdList(1, [5, 6]);
    CurEmbattleMgr.setCurBattleData_exSkillIdList(2, [6, null]);
    CurEmbattleMgr.setCurBattleData_exSkillIdList(1, [null, 5]);
    expect([1, 2].map(CurEmbattleMgr.getCurBattleData_exSkillIdList)).toEqual([
      [null, 5],
      [6, null],
    ]);
    const skill = (positionLevel: number) => ({ type: 1, positionLevel, idAliasList: [] });
    CurEmbattleMgr.setCurBattleData_mcSkillIdList(1, [skill(1), skill(2)]);
    CurEmbattleMgr.setCurBattleData_mcSkillIdList(2, [skill(2), null]);
    expect(CurEmbattleMgr.getCurBattleData_mcSkillIdList(1)).toEqual([skill(1), null]);
    CurEmbattleMgr.setCurBattleData_reinforceIdList(3, [1]);
    expect(CurEmbattleMgr.getCurBattleData()).toHaveLength(2);
  });

  it('keep what they have while they are out', () => {
    const skill = { type: 1, positionLevel: 1, idAliasList: ['c'] };
    const equip = (queueId: number): void => {
      CurEmbattleMgr.setCurBattleData_techId(queueId, 1);
      CurEmbattleMgr.setCurBattleData_tacticsType(queueId, 1);
      CurEmbattleMgr.setCurBattleData_reinforceIdList(queueId, [7101]);
      CurEmbattleMgr.setCurBattleData_mcSkillIdList(queueId, [skill]);
    };
    equip(1);
    const [team, other] = copyJson(CurEmbattleMgr.getCurBattleData());
    lineUpModes.isTeamOut[S.PVP_TOP] = (queueId) => queueId === 1;
    equip(2);
    CurEmbattleMgr.setCurBattleData_heroIdAliasList(2, ['c']);
    delete lineUpModes.isTeamOut[S.PVP_TOP];
    expect(CurEmbattleMgr.getCurBattleData()).toEqual([team, { ...other, heroIdAliasList: ['c'] }]);
  });

  it('need the units that the scene asks for', () => {
    CurEmbattleMgr.setCurBattleData_heroIdAliasList(1, ['a', 'c', 'b']);
    CurEmbattleMgr.setCurBattleData_heroIdAliasList(2, [null, 'a']);
    expect([1, 2].map(CurEmbattleMgr.isEmbattleLimitByQueueId)).toEqual([false, true]);
    expect(CurEmbattleMgr.isEmbattleLimitByAllQueue()).toBe(true);
  });

  it('show a red dot while somebody could join them', () => {
    const red = (queueId: number) => ReminderProxy.getReminderCount(ReminderProfessionType.EmbattleQueue, queueId);
    CurEmbattleMgr.setCurBattleData_heroIdAliasList(1, ['a', 'b', 'c']);
    expect([1, 2, 3].map(red)).toEqual([1, 1, 0]);
    CurEmbattleMgr.setCurBattleData_heroIdAliasList(2, ['d', 'a2']);
    expect([1, 2].map(red)).toEqual([0, 0]);
    CurEmbattleMgr.setCurBattleData_heroIdAliasList(2, ['d']);
    expect([1, 2].map(red)).toEqual([0, 0]);
  });
});

it.each([
  [{}, false],
  [{ attackOnlySave: true }, true],
  [{ battleMode: DEFENSE }, true],
])('who has left a battle of the scene can, with %j, open its line-up: %s', (more, opens) => {
  vi.spyOn(BattlingDataMgr, 'checkBackBattling').mockReturnValue(true);
  CurEmbattleMgr.setCurEmbattleParam({ battleScene: S.MAIN });
  CurEmbattleMgr.goEmbattle({ battleScene: S.PVE_VIR, ...more });
  expect(CurEmbattleMgr.getCurEmbattleParam().battleScene === S.PVE_VIR).toBe(opens);
  vi.restoreAllMocks();
});

it('tells those who wait for its end that no line-up opens, if the server names no enemy', () => {
  useTables({ prcipal_event: [{ event_id: 7, event_type: 7, unit_id: 0 }] });
  vi.spyOn(battleDataHelper, 'threadMatching').mockImplementationOnce((_found, failed) => failed?.({ code: 500 }));
  const ended = vi.fn();
  Invoke.Event.once('closeUI://embattle', ended);
  CurEmbattleMgr.goMainEmbattle({ threadId: 1, id: 1, eventId: 7 });
  expect(ended).toHaveBeenCalled();
});
