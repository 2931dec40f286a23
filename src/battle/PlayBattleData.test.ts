/*
 * Plays small fights of hand-written steps through PlayBattleData and checks what it knows of
 * units, buffs, shields and coming steps. Tests build a fight with play, move it on with pass or
 * getNextStepRecord, and then read its state. The order of calls matters: a step's changes are
 * made as it is handed out, so the same question can have another answer one step later.
 */
import { beforeEach, expect, test } from 'vitest';
import { BD_HeroType } from '@/core/BattleGNS';
import { hit, reportOf, strike, unitOf } from '@/testing/report';
import { useTables } from '@/testing/tables';
import type { BattleInfo, BattleResultData } from './BattleInfo';
import type { BattleStepRecord, BuffBody } from './BattleStepRecord';
import { PlayBattleData } from './PlayBattleData';

/**
 * Because more is spread last, a recordArr in it replaces the list of steps; the test with a map
 * by position relies on that.
 */
const play = (recordArr: BattleStepRecord[], more: Partial<BattleResultData> = {}, info: Partial<BattleInfo> = {}) => {
  const report = reportOf([{ recordArr, ...more }], info);
  return new PlayBattleData(report.result[0], report);
};
const pass = (fight: PlayBattleData, steps = 1) => {
  for (let i = 0; i < steps; i++) fight.getNextStepRecord();
};
const buff = (uniqueId: number, buffId: number, turn = 2, layer = 1): { buffAdd: BuffBody } => ({
  buffAdd: { uniqueId, buffId, id: 1, teamId: 1, srcId: 2, turn, layer },
});

beforeEach(() => {
  // Some rows are there for what must not be replaced: skin 50 lists skill 101 without a
  // counterpart in C_skillActive_id, and skin 52 has a skill for summons but no summon_skin_id.
  useTables({
    skillBuff: [
      { id: 7, bufftype: 1 },
      { id: 8, bufftype: 2 },
      { id: 9, bufftype: 2, area: 1 },
    ],
    skillBuffType: [
      { id: 1, add: 2, stage: 1 },
      { id: 2, add: 1, stage: 3 },
    ],
    hero_skin: [
      {
        id: 50,
        skillGroup_id: [100, 101],
        C_skillActive_id: [900],
        summon_skin_id: 51,
        summon_skillGroup_id: [100],
        C_summon_skillActive_id: [901],
        buffId: [7],
        skin_buffId: [70],
      },
      { id: 52, summon_skillGroup_id: [100], C_summon_skillActive_id: [902] },
    ],
    C_skillActive: [{ id: 102, action: 'uniqueSkill' }],
    principal_npc_chapter: [{ chapter_id: 10101, monster_id: 300, round: 3, damage: 999, skill_id: 55 }],
    monster: [{ bid: 300, lv: 40 }],
  });
});

test('a fight begins with everybody who is able to fight', () => {
  const fight = play([], {
    heroDataArr1: [unitOf(1, 1, 5), null, unitOf(3, 1, 6, { hp: 0 }), {} as never],
    heroDataArr2: [unitOf(2, 2, 5, { type: 3 })],
    exSkillDataArr1: [{ id: 51, heroId: 1, teamId: 1 }],
  });
  // A null place, a unit with 0 hp and an empty object don't enter. The caster comes without hp
  // and is given 99999, and type 3 makes unit 2 a monster, as any type but 0 does.
  expect([...fight.getMechaMap()].map(([id, { curHP, heroData }]) => [id, curHP, heroData.c_heroType])).toEqual([
    [1, 100, BD_HeroType.hero],
    [51, 99999, BD_HeroType.exSkillHero],
    [2, 100, BD_HeroType.monster],
  ]);
});

test('what is left of everybody is known as soon as a step is handed out', () => {
  const shared = { id: 3, teamId: 2, hp: -5, buffId: 1 };
  const fight = play(
    [
      { round: 1 },
      strike(1, [hit(2, -30, 70, { hpShield: -10, surplusHpShield: 15, shareDefHeroInfoArr: [shared] })]),
      { changeEnergy: { teamId: 1, energyChange: 20 } },
    ],
    {
      heroDataArr2: [unitOf(2, 2, 5), unitOf(3, 2, 6)],
      shipData1: { techId: 1, skillGroupIds: [1], energy: 30 },
    },
  );
  pass(fight, 2);
  // Unit 2 is set to the 70 that its hit reports, while unit 3 has only its share to go by: 100 -
  // 5 = 95.
  expect([2, 3].map((id) => fight.getHeroSurplusHp(id))).toEqual([70, 95]);
  expect([fight.getHeroSurplusHpShield(2), fight.getCurSkillStep(), fight.isEnd()]).toEqual([15, 1, false]);
  pass(fight);
  expect([fight.getShipEnergy(1), fight.isEnd()]).toEqual([50, false]);
  // Handing out the last step doesn't end the fight yet; the next call, which finds nothing, does.
  expect([fight.getNextStepRecord(), fight.isEnd()]).toEqual([undefined, true]);
});

test('steps that come as a map by position keep their order', () => {
  // Integer keys are listed in ascending order, whatever their order in the literal.
  const fight = play([], { recordArr: { 10: { end: 1 }, 2: { round: 2 }, 0: { begin: 1 } } });
  expect([1, 2, 3].map(() => Object.keys(fight.getNextStepRecord()!)[0])).toEqual(['begin', 'round', 'end']);
});

test('a resumed fight stands behind the last action that was seen', () => {
  const steps = [strike(1, [hit(2, -30, 70)]), { end: 1 }, strike(1, [hit(2, -30, 40)]), { end: 1 }, strike(1)];
  const fight = play(steps as BattleStepRecord[]);
  // Other steps pass without being counted, so the fight stops right behind the second strike.
  // With 99 there are too few actions, and the end of the fight stops the loop.
  fight.setPlaySkillCount(2);
  expect([fight.getHeroSurplusHp(2), fight.getCurRecord()]).toEqual([40, { end: 1 }]);
  fight.setPlaySkillCount(99);
  expect(fight.isEnd()).toBe(true);
});

test('what lands with the segments of a skill comes with them, and only once', () => {
  const burn = { modifyHp: { id: 2, hp: -5, surplusHp: 45, hitCount: 2 } };
  const support = {
    skillId: 9,
    id: 41,
    teamId: 1,
    pos: 0,
    surplusHp: 0,
    hitNum: 2,
    defHeroInfoArr: [hit(2, -20, 50), hit(2, -30, 50, { hitCount: 2 }), hit(2, 0, 50, { hitCount: 3 })],
  };
  const fight = play([{ reinforceSkill: support }, burn, { end: 1 }]);
  const body = fight.getNextStepRecord()!.reinforceSkill!;
  // An entry without hitCount lands in the first segment. With hitNum 2 there is no third, so
  // hitCount 3 appears nowhere.
  expect(body.c_defSegmentArr?.map((segment) => segment.map(({ hp }) => hp))).toEqual([[-20], [-30]]);
  expect(body.c_afterModifyHp).toEqual([burn]);
  // The hits leave 50, then the burn sets 45. Its own step has left the list, so the end step is
  // next.
  expect([fight.getHeroSurplusHp(2), fight.getCurRecord()]).toEqual([45, { end: 1 }]);
});

test('a chain of hits is grouped by its skills, up to the skill of somebody else', () => {
  const again = { doubleHit: 1 } as const;
  const steps = [strike(1), { end: 1 }, strike(1, [], again), { end: 1 }, strike(2, [], again)] as BattleStepRecord[];
  const fight = play(steps);
  const chain = fight.getNextStepRecord()!.skill!.mergeDoubleHitRecord!;
  expect(chain.map((group) => group.length)).toEqual([2, 1]);
  pass(fight);
  expect(fight.getNextStepRecord()!.skill!.mergeDoubleHitRecord).toBeUndefined();
});

test('only buffs of a type that adds up are listed as one', () => {
  const fight = play([buff(1, 7, 2, 1), buff(2, 8), buff(3, 7, 3, 2), buff(4, 8), buff(4, 8)]);
  pass(fight, 5);
  const listed = () => fight.getBuffIdListById(1).map(({ buffId, turn, layer }) => [buffId, turn, layer]);
  // Buff 7 has 1 + 2 = 3 layers in one entry. Adding uniqueId 4 twice still gives it a single
  // entry.
  expect(listed()).toEqual([
    [7, 3, 3],
    [8, 2, 1],
    [8, 2, 1],
  ]);
  // Stage 3 belongs to the type of buff 8, so buff 7 keeps its 3 turns.
  fight.subHeroBuffTurn({ id: 1, teamId: 1, stageArr: [3] });
  fight.buffFlush({ uniqueId: 4, buffId: 8, id: 1, teamId: 1, turn: 9, layer: 4 });
  expect(listed()).toEqual([
    [7, 3, 3],
    [8, 1, 1],
    [8, 9, 4],
  ]);
  expect([fight.isExistBuffType(1, 2), fight.isExistBuffType(2, 2)]).toEqual([true, false]);
});

test('a side shares what is left of the shields of its area buffs, for as long as these last', () => {
  const [dome, later] = [5, 6].map((uniqueId) => ({ uniqueId, buffId: 9, id: 0, teamId: 2 }));
  const given = { srcId: 0, turn: 2, layer: 1 };
  const fight = play([
    { buffAdd: { ...dome, ...given, hpShield: 50 } },
    { buffAdd: { ...later, ...given, hpShield: 30 } },
    strike(1, [hit(2, 0, 100, { hpShield: -15 })]),
    { buffRemove: dome },
    { buffRemove: later },
  ]);
  const shields = () => [fight.getTeamShield(1), fight.getTeamShield(2), fight.areaBuffIdList2.length];
  // The hit has been seen before.
  fight.setPlaySkillCount(1);
  expect(shields()).toEqual([0, 65, 2]);
  fight.subTeamShield(2, -5);
  pass(fight);
  // Both shields made 80, and the losses of 15 and 5 came out of the dome. It goes with its last
  // 30, and the 30 of the later one are left.
  expect(shields()).toEqual([0, 30, 1]);
  pass(fight);
  expect(shields()).toEqual([0, 0, 0]);
});

test('summons without a place stand beside their summoner and go with it', () => {
  const summoned = { heroId: 300, teamId: 1, hp: 20, hpMax: 20 };
  const fight = play([
    {
      summonSkill: {
        id: 1,
        heroInfoArr: [
          { ...summoned, id: 61, pos: 0 },
          { ...summoned, id: 62, pos: 3, heroId: 1001, copyId: 1 },
        ],
      },
    },
    strike(1),
    { modifyPos: { id: 1, pos: 8 } },
    { summonShow: { id: 61 } },
    { end: 1 },
    { modifyPos: { id: 1, pos: 2 } },
  ]);
  const places = () => [1, 61, 62].map((id) => fight.getHeroPosById(id));
  // This can be asked before a step has passed, since the whole list is searched. Unit 62 takes
  // its look from unit 1, which it copies.
  expect([...fight.getSummonHeroMap()]).toEqual([
    [61, { heroId: null, monsterId: 300, index: undefined }],
    [62, { heroId: 1001, monsterId: null }],
  ]);
  pass(fight);
  // A pos of 0 means beside the summoner, here 5 + 100 = 105.
  expect(places()).toEqual([5, 105, 3]);
  pass(fight);
  expect([fight.getModifyPosListBeforeSkillEnd(), fight.getShowHeroListBeforeSkillEnd()]).toEqual([
    [{ modifyPos: { id: 1, pos: 8 } }],
    [{ summonShow: { id: 61 } }],
  ]);
  // Asking for the moves has already made them, though their steps still come. The move to 2 lies
  // behind the end step and is left out.
  expect(places()).toEqual([8, 108, 3]);
  expect(fight.getHeroData(61)).toMatchObject({ level: 10, c_heroType: BD_HeroType.summon_monster });
});

test('a unit that is summoned again has been seen before', () => {
  const drone = { id: 61, heroId: 300, teamId: 1, pos: 3, hp: 20, hpMax: 20 };
  const summoned = { summonSkill: { id: 1, heroInfoArr: [drone] } };
  const fight = play([summoned, { summonShow: { id: 61 } }, summoned, { summonShow: { id: 61 } }]);
  const isHidden = [1, 2, 3, 4].map(() => {
    pass(fight);
    return fight.isShownLater(61);
  });
  expect(isHidden).toEqual([true, false, true, false]);
});

// A summon takes its skills from the skin of its summoner but its buffs from its own, so buff 7
// stays 7 in the third case.
test.each([
  ['its own skin', { skin: 50 }, 1, [900, 101, 70]],
  ['no skin', {}, 1, [100, 101, 7]],
  ['the skin of its summoner', { skin: 50 }, 61, [901, 101, 7]],
  ['a summoner whose skin leaves summons alone', { skin: 52 }, 61, [100, 101, 7]],
])('a unit with %s shows the skills and buffs of that', (_, worn, id, shown) => {
  const drone = { id: 61, heroId: 300, teamId: 1, pos: 0, hp: 20, hpMax: 20 };
  const fight = play([{ summonSkill: { id: 1, heroInfoArr: [drone] } }], { heroDataArr1: [unitOf(1, 1, 5, worn)] });
  pass(fight);
  expect([
    fight.replaceSkinSkillId(id, 100),
    fight.replaceSkinSkillId(id, 101),
    fight.replaceSkinBuffId(id, 7),
  ]).toEqual(shown);
});

test.each([
  ['support units', 'reinforceSkill', 'reinforceDataArr1', 'getReinforceCDById'],
  ['casters of EX skills', 'exSkill', 'exSkillDataArr1', 'getExCDById'],
] as const)('%s count the rounds to their next action', (_, kind, list, getRest) => {
  const act = { [kind]: { ...strike(41).skill!, id: 41 } };
  const totals = { atkHurt: 0, defHurt: 0, atkAddHp: 0, defAddHp: 0 };
  const steps: BattleStepRecord[] = [{ round: 1 }, { round: 2 }, act, { round: 3 }, { round: 4 }, act, { round: 5 }];
  const fight = play(steps, { [list]: [null, { id: 41, heroId: 1, teamId: 1, ...totals }] });
  const rests = steps.map(() => {
    pass(fight);
    return fight[getRest](41);
  });
  // After the act in round 2 the next is in round 4, which makes 2. Nothing follows the second
  // act, and the count runs to the round after the last: 6 - 4 = 2.
  expect(rests).toEqual([1, 0, 2, 1, 0, 2, 1]);
});

test('rage is full once the unit comes to its unique skill', () => {
  const steps = [100, 100, 102, 100].map((skillId) => strike(1, [], { skillId }));
  const fight = play(steps);
  const rages = steps.map(() => {
    const rage = fight.getRageById(1);
    pass(fight);
    return rage;
  });
  // Rage is read before each step. Two actions lead up to skill 102, so each adds half of 100, and
  // after it rage starts from 0 again.
  expect(rages).toEqual([0, 50, 100, 0]);
});

test('in some stages an ally takes a free place and ends the fight', () => {
  const heroDataArr1 = [unitOf(1, 1, 1), unitOf(4, 1, 2), unitOf(5, 1, 4)];
  const fight = play([{ end: 1 }], { heroDataArr1 }, { mapId: '1_10101_2_0' });
  pass(fight);
  // Passing the only step has added two more, the ally's entry and its strike. Slots 1, 2 and 4
  // are taken, so it gets 3.
  expect(fight.getNextStepRecord()).toMatchObject({ reserveHero: { pos: 3 }, index: 1 });
  expect(fight.getNextStepRecord()!.skill).toMatchObject({ skillId: 55, defHeroInfoArr: [{ id: 2, hp: -999 }] });
  expect([fight.isDieMecha(2), fight.getHeroData(3245465478)?.level]).toEqual([true, 40]);
  pass(fight);
  expect(fight.isEnd()).toBe(true);
});

test('no ally comes for a side that is gone', () => {
  // Casters of EX skills and support units can't fall.
  const others = { exSkillDataArr1: [unitOf(7, 1, 0)], reinforceDataArr1: [unitOf(8, 1, 0)] };
  const fight = play([strike(2, [hit(1, -100, 0)])], others, { mapId: '1_10101_2_0' });
  // Had an ally been added, the second pass would hand out its entry and the fight would not be
  // over.
  pass(fight, 2);
  expect(fight.isEnd()).toBe(true);
});

test('moves of units that are not there are skipped', () => {
  const fight = play([{ modifyPos: { id: 77, pos: 1 } }, { summonShow: { id: 78 } }]);
  // An unknown id doesn't throw: it is logged as a warning and its step is filtered out.
  expect([fight.getModifyPosListBeforeSkillEnd(), fight.getShowHeroListBeforeSkillEnd()]).toEqual([[], []]);
});
