import type { Row } from '../feature';
import { atLevel, type Effect } from './effects';

/*
 * What units and their helpers do when it is their turn, and how that looks.
 */

export interface Skill {
  id: number;
  action: 'normalSkill' | 'activeSkill' | 'uniqueSkill' | 'exSkill' | 'skill1';
  /** The first effect says whom it is aimed at. */
  does: readonly Effect[];
  /** In how many segments it lands. */
  segments?: number;
  /** The actor strikes once more at once. */
  twice?: boolean;
  /** The actor pushes forward to a free place in the front column. */
  advances?: boolean;
  /** A drone enters with it, as long as there is none. */
  summons?: boolean;
}

/** How a skill looks. */
interface Look {
  missile?: number;
  /** Shown over and behind everything. */
  light?: string;
  /** What lights up around the actor, if it has an effect of its own. */
  cast?: string;
}

export enum BuffId {
  burning = 9001,
  guarded = 9002,
  inspired = 9003,
  jammed = 9004,
  dome = 9005,
  weakened = 9006,
  // The same for the whole battle.
  inspiredForGood = 9007,
  weakenedForGood = 9008,
}

export const BURNS: Effect = { what: 'burning', whom: 'front', by: 5, lasts: 3 };

/** Each job has an ordinary skill, one for every third turn, and one for when its rage is full; `x` is its level. */
const JOBS: Record<number, readonly (Omit<Skill, 'id' | 'action'> & Look)[]> = {
  1: [
    { does: [{ what: 'harm', whom: 'first', by: 100 }] },
    { does: [{ what: 'harm', whom: 'front', by: 'x*10+90' }], advances: true },
    {
      does: [
        { what: 'harm', whom: 'front', by: 200 },
        { what: 'jammed', whom: 'front', by: 100, lasts: 3 },
      ],
      light: 'rush',
    },
  ],
  2: [
    { does: [{ what: 'harm', whom: 'first', by: 120 }] },
    { does: [{ what: 'harm', whom: 'first', by: 'x*10+100' }], twice: true },
    { does: [{ what: 'harm', whom: 'weakestEnemy', by: 360 }], light: 'blade' },
  ],
  3: [
    { does: [{ what: 'harm', whom: 'first', by: 90 }] },
    {
      does: [
        { what: 'shield', whom: 'weakest', of: 'attack', by: 'x*15+145' },
        { what: 'guarded', whom: 'weakest', by: 30, lasts: 3 },
      ],
    },
    { does: [{ what: 'harm', whom: 'enemies', by: 110 }], summons: true, light: 'drones' },
  ],
  4: [
    { does: [{ what: 'harm', whom: 'first', by: 100 }], missile: 1 },
    { does: [{ what: 'harm', whom: 'front', by: 'x*10+80' }, BURNS], missile: 1 },
    {
      does: [
        { what: 'harm', whom: 'enemies', by: 130 },
        { ...BURNS, whom: 'enemies' },
      ],
      light: 'barrage',
    },
  ],
  5: [
    { does: [{ what: 'harm', whom: 'first', by: 80 }] },
    { does: [{ what: 'repair', whom: 'weakest', of: 'attack', by: 'x*15+165' }] },
    {
      does: [
        { what: 'repair', whom: 'team', of: 'attack', by: 120 },
        { what: 'atk', whom: 'team', by: 25, lasts: 3 },
      ],
      light: 'waves',
    },
  ],
};

const ACTIONS = ['normalSkill', 'activeSkill', 'uniqueSkill'] as const;

export const skillId = (job: number, kind: (typeof ACTIONS)[number]): number => job * 100 + ACTIONS.indexOf(kind);
const rowOf = (job: number, kind: (typeof ACTIONS)[number]) => (JOBS[job] ?? JOBS[1])[ACTIONS.indexOf(kind)];

/** What a skill of a job does, for its text. */
export const skillEffects = (job: number, kind: (typeof ACTIONS)[number]): readonly Effect[] => rowOf(job, kind).does;
/** In how many turns the active skill comes. */
export const ACTIVE_EVERY = 3;
/** The level of the active skill, by the unit's stars. */
export const activeLevel = (star: number): number => 1 + Math.floor((star - 1) / 3);

export const skillOf = (job: number, kind: (typeof ACTIONS)[number], star: number): Skill => {
  const row = rowOf(job, kind);
  return { ...row, does: atLevel(row.does, activeLevel(star)), id: skillId(job, kind), action: kind };
};

// ---- How they look

const isHelp = ({ does: [first] }: Pick<Skill, 'does'>): boolean =>
  ['self', 'team', 'weakest'].includes(first?.whom ?? 'self');

/** The row of table `C_skillActive` for a skill. */
export function lookOf(skill: Pick<Skill, 'id' | 'action' | 'does'>, look: Look = {}): Row {
  const { id, action, does } = skill;
  const { missile = '', light = '', cast = `cast_${id}` } = look;
  const [{ whom = 'self', by }] = does as [Effect];
  const [helps, isOne] = [isHelp(skill), ['first', 'weakest', 'weakestEnemy'].includes(whom)];
  return {
    id,
    action,
    missile,
    ani: action === 'normalSkill' ? '' : cast,
    ani_pos: whom === 'team' ? 4 : 1,
    hitAni: helps ? 'repair' : `impact_${Number(by) >= 200 ? 2 : 1}`,
    hitAni_pos: 3,
    // Who fights hand to hand stops before the target.
    moveTo: helps || action === 'exSkill' ? 0 : isOne ? 1 : 2,
    offsetXY: isOne ? [-170, 0] : [0, 0],
    skillBG: light && `back_${light}`,
    skillLight: '',
  };
}

/** So many turns last as long as the battle. */
export const LASTING = 99;

const buff = (id: BuffId, type: number, row: Row): Row => ({ id, bufftype: type, desc: `buff_${id}`, turn: 3, ...row });
const INSPIRED = buff(BuffId.inspired, 13, { effect: 'aura:loop:1', effect_pos: 2, icon: 'inspired' });
const WEAKENED = buff(BuffId.weakened, 16, { effect: 'static:loop', effect_pos: 1, icon: 'weakened' });

export const skillTables: Record<string, readonly Row[]> = {
  C_skillActive: Object.keys(JOBS).flatMap((job) =>
    ACTIONS.map((kind) => lookOf(skillOf(Number(job), kind, 1), rowOf(Number(job), kind))),
  ),
  skillBuff: [
    buff(BuffId.burning, 11, { effect: 'burning:loop', icon: 'burning' }),
    buff(BuffId.guarded, 12, { effect_start: 'guard', icon: 'guard', special: [] }),
    INSPIRED,
    buff(BuffId.jammed, 14, { effect: 'static:loop', effect_pos: 1, icon: 'jammed' }),
    buff(BuffId.dome, 15, { effect_start: 'dome', icon: 'dome', area: 1 }),
    WEAKENED,
    { ...INSPIRED, id: BuffId.inspiredForGood, turn: LASTING },
    { ...WEAKENED, id: BuffId.weakenedForGood, turn: LASTING },
  ],
  // Stage 1 is the end of each round.
  skillBuffType: [
    { id: 11, name: 'buffType_1', attribute: 2, add: 2, stage: 1, icon: 'burning', isClear: 1 },
    { id: 12, name: 'buffType_2', attribute: 1, add: 1, stage: 1, icon: 'guard', isClear: 0 },
    { id: 13, name: 'buffType_3', attribute: 1, add: 1, stage: 1, icon: 'inspired', isClear: 1 },
    { id: 14, name: 'buffType_4', attribute: 2, add: 1, stage: 1, icon: 'jammed', isClear: 1, gray: 1 },
    { id: 15, name: 'buffType_5', attribute: 1, add: 1, stage: 1, icon: 'dome', isClear: 0 },
    { id: 16, name: 'buffType_6', attribute: 2, add: 1, stage: 1, icon: 'weakened', isClear: 1 },
  ],
  missile: [
    {
      id: 1,
      res: 'missile001',
      type: 0,
      showtime: [300, 480],
      damage: [50, 50],
      delay: [0, 0],
      muzzle: 'qiangkou',
      attackType: 1,
      parabolic: 0,
      flySpeed: 2400,
      flyType: 1,
      hitEffect: 'impact_1',
      across: 0,
    },
    // Ships name a bone and a shift for each shot, and their missiles fly in units of the world.
    {
      id: 2,
      res: 'missile002',
      type: 0,
      showtime: [500, 650, 800, 950],
      damage: [25, 25, 25, 25],
      delay: [0, 0, 0, 0],
      muzzle: 'qiangkou,0,qiangkou1,1,qiangkou,0,qiangkou1,-1',
      attackType: 0,
      parabolic: 220,
      flySpeed: 14,
      flyType: 1,
      hitEffect: 'impact_2',
      across: 0,
    },
  ],
};

export const skillTexts: Record<string, readonly [string, string]> = {
  buffType_1: ['灼烧', 'Burning'],
  buffType_2: ['援护', 'Guarded'],
  buffType_3: ['鼓舞', 'Inspired'],
  buffType_4: ['干扰', 'Jammed'],
  buffType_5: ['能量穹顶', 'Energy dome'],
  buffType_6: ['削弱', 'Weakened'],
  [`buff_${BuffId.burning}`]: ['每回合结束时受到伤害', 'Takes damage at the end of each round'],
  [`buff_${BuffId.guarded}`]: ['由队友分担部分伤害', 'A teammate takes part of the damage'],
  [`buff_${BuffId.inspired}`]: ['属性提升', 'Its attributes are raised'],
  [`buff_${BuffId.jammed}`]: ['无法接受维修', 'Cannot be repaired'],
  [`buff_${BuffId.dome}`]: ['全队共享护盾', 'A shield that the whole side shares'],
  [`buff_${BuffId.weakened}`]: ['属性降低', 'Its attributes are lowered'],
};
