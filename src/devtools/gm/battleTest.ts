import { shuffle, uniq } from 'es-toolkit';
import type { BattleHeroData, BattleInfo } from '@/battle/BattleInfo';
import { BattleRecordMgr } from '@/battle/BattleRecordMgr';
import type { BattleStepRecord, SkillBody } from '@/battle/BattleStepRecord';
import { Invoke } from '@/core/services';
import { reportOf, unitOf } from '@/testing/report';

declare module '@/battle/battleTables' {
  interface SkillRow {
    /** Whom it is for. */
    attack_targe?: number;
  }
}

type Action = 'normalSkill' | 'activeSkill' | 'uniqueSkill';
type Kind = 'skill' | 'reinforceSkill' | 'exSkill' | 'shipSkill';

export interface BattleTestOptions {
  /** The kinds of skills that are left out. */
  without?: readonly Action[];
  /** Plays this one, whatever the unit can. */
  playSkillId?: number;
  /** An extra skill (`ex_id`) whose caster acts after the units. */
  exSkill?: number;
  /** The type of a ship that does so, and what it plays. */
  ship?: { techId: number; animation: string };
}

const TEAM = 5;
/** The only scene without rules. */
const TEST_MAP = '10000';
const HP = 10_000;
const LEVEL = 100;
/** Skills of these targets hit the whole other side. */
const ALL = [2, 4];
const OWN_UNITS = [0, 3];
const CELLS = ['normalSkill', 'activeSkill', 'passiveSkill1', 'passiveSkill2', 'passiveSkill3'] as const;

const HIT = {
  hp: -3000,
  surplusHp: 300,
  bMiss: 0,
  bHpCache: 0,
  bForbidCure: 0,
  buffTypeId: 0,
  bCritHit: 0,
  hitCount: 1,
} as const;

// biome-ignore format: ids read better in lines
const RANDOM_UNITS = [
  20201, 20301, 20401, 20404, 20405, 20501, 20502, 20503, 20504, 20505, 20506, 20507, 20508, 20510, 21101, 21304,
  21401, 21403, 21407, 21501, 21502, 21504, 21506, 21508, 21509, 21510, 21513, 22101, 22304, 22403, 22405, 22406,
  22501, 22502, 22503, 22504, 22505, 22506, 22509, 22510, 23203, 23302, 23401, 23406, 23407, 23501, 23503, 23506,
  23507, 23509, 23510, 23511, 23512, 24503, 24506, 24507, 25502, 25505, 25506,
];

/** One that the tables don't know would keep the battle from starting. */
const isKnown = (heroId: number) => Invoke.Config.getRowInfo('hero', 'id', heroId, true) !== null;

export const randomTeam = (): number[] => shuffle(RANDOM_UNITS.filter(isKnown)).slice(0, TEAM);

/** Has each of the units use its skills on one like itself. */
export function battleTest(heroIds: readonly number[], options: BattleTestOptions = {}): void {
  const team = (teamId: 1 | 2): BattleHeroData[] =>
    heroIds.slice(0, TEAM).map((heroId, i) => {
      return unitOf(teamId * 10 + i, teamId, i + 1, { heroId, hp: HP, hpMax: HP, level: LEVEL });
    });
  const [own, others] = [team(1), team(2)];
  const { exSkill, ship } = options;
  const caster = unitOf(51, 1, 0, { heroId: exSkill });
  const [extra, salvo] = [exSkill && skillWith('exSkill'), ship && skillWith(ship.animation)];
  const also = (kind: Kind, unit: BattleHeroData, playSkillId: number): BattleStepRecord[] =>
    testSteps(unit, others[0], others, { playSkillId }, kind);
  const steps = [
    ...own.flatMap((unit, i) => testSteps(unit, others[i], others, options)),
    ...(extra ? also('exSkill', caster, extra) : []),
    ...(salvo ? also('shipSkill', unitOf(0, 1, 0), salvo) : []),
  ];
  const fight = {
    heroDataArr1: own,
    heroDataArr2: others,
    recordArr: [{ round: 1 }, ...steps],
    ...(extra && { exSkillDataArr1: [caster] }),
    ...(ship && salvo && { shipData1: { techId: ship.techId, skillGroupIds: [salvo], energy: 0 } }),
  };
  BattleRecordMgr.playReport(reportOf([fight], { mapId: TEST_MAP, beginTimestamp: Date.now() }) satisfies BattleInfo);
}

/** What a unit does in the test, step by step. */
export function testSteps(
  unit: BattleHeroData,
  target: BattleHeroData,
  others: readonly BattleHeroData[],
  { without = [], playSkillId }: BattleTestOptions = {},
  kind: Kind = 'skill',
): BattleStepRecord[] {
  const skills = playSkillId ? [playSkillId] : skillsOf(unit, without);
  return skills.flatMap((skillId) => {
    const targets = ALL.includes(rowOf(skillId)?.attack_targe ?? 0) ? others : [target];
    const body: SkillBody = {
      skillId,
      ...place(unit),
      surplusHp: 500,
      hitNum: 1,
      defHeroInfoArr: targets.map((other) => ({ ...place(other), ...HIT })),
    };
    return [{ begin: 1 }, { [kind]: body }, { end: 1 }];
  });
}

function skillsOf({ type, heroId }: BattleHeroData, without: readonly string[]): number[] {
  const row = OWN_UNITS.includes(type) ? Invoke.Config.getRowInfo('hero', 'id', heroId, true) : null;
  const skills = uniq(CELLS.flatMap((cell) => row?.[cell] || []));
  return skills.filter((id) => {
    const skill = rowOf(id);
    return skill && !without.includes(skill.action);
  });
}

const place = ({ id, teamId, pos }: BattleHeroData) => ({ id, teamId, pos });

const skillWith = (action: string) =>
  Invoke.Config.getRowAttr('C_skillActive', 'action', action, 'id', true) ?? undefined;

const rowOf = (skillId: number) => Invoke.Config.getRowInfo('C_skillActive', 'id', skillId, true);
