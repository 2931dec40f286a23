import type { Row } from '../feature';

/** Whom a skill reaches: the first who stands in its way, the front column, the weakest, or a whole side. */
export type Aim = 'first' | 'front' | 'weakest' | 'all';

export interface Skill {
  id: number;
  action: 'normalSkill' | 'activeSkill' | 'uniqueSkill' | 'exSkill' | 'skill1';
  aim: Aim;
  /** In shares of the actor's attack. */
  power: number;
  /** It helps the own side: repairs, or with `shield` protects. */
  helps?: boolean;
  shield?: boolean;
  /** What it leaves on everybody whom it reaches. */
  buff?: BuffId;
  /** In how many segments it lands. */
  segments?: number;
  /** The actor strikes once more at once. */
  twice?: boolean;
  /** The actor pushes forward to a free place in the front column. */
  advances?: boolean;
  /** A drone enters with it, as long as there is none. */
  summons?: boolean;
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
}

/** Each job has an ordinary skill, one for every third turn, and one for when its rage is full. */
const JOBS: Record<number, readonly Omit<Skill, 'id' | 'action'>[]> = {
  1: [
    { aim: 'first', power: 1 },
    { aim: 'front', power: 1, advances: true },
    { aim: 'front', power: 2, buff: BuffId.jammed, light: 'rush' },
  ],
  2: [
    { aim: 'first', power: 1.2 },
    { aim: 'first', power: 1.1, twice: true },
    { aim: 'weakest', power: 3.6, light: 'blade' },
  ],
  3: [
    { aim: 'first', power: 0.9 },
    { aim: 'weakest', power: 1.6, helps: true, shield: true, buff: BuffId.guarded },
    { aim: 'all', power: 1.1, summons: true, light: 'drones' },
  ],
  4: [
    { aim: 'first', power: 1, missile: 1 },
    { aim: 'front', power: 0.9, buff: BuffId.burning, missile: 1 },
    { aim: 'all', power: 1.3, buff: BuffId.burning, light: 'barrage' },
  ],
  5: [
    { aim: 'first', power: 0.8 },
    { aim: 'weakest', power: 1.8, helps: true },
    { aim: 'all', power: 1.2, helps: true, buff: BuffId.inspired, light: 'waves' },
  ],
};

const ACTIONS = ['normalSkill', 'activeSkill', 'uniqueSkill'] as const;

export const skillOf = (job: number, kind: (typeof ACTIONS)[number]): Skill => {
  const i = ACTIONS.indexOf(kind);
  return { ...(JOBS[job] ?? JOBS[1]!)[i]!, id: job * 100 + i, action: kind };
};

export const SUPPORT_SKILL: Skill = { id: 1001, action: 'activeSkill', aim: 'front', power: 1.5, segments: 3 };
export const EX_SKILL: Skill = { id: 1101, action: 'exSkill', aim: 'all', power: 1.6 };
/** The action of a ship is an animation. */
export const SHIP_SKILLS: readonly Skill[] = [
  { id: 1201, action: 'skill1', aim: 'all', power: 1.2, missile: 2 },
  { id: 1202, action: 'skill1', aim: 'all', power: 0, helps: true, buff: BuffId.dome },
  { id: 1203, action: 'skill1', aim: 'front', power: 1.5, cast: 'ship_beam' },
];

const all = [
  ...Object.keys(JOBS).flatMap((job) => ACTIONS.map((action) => skillOf(Number(job), action))),
  SUPPORT_SKILL,
  EX_SKILL,
  ...SHIP_SKILLS,
];

const buff = (id: BuffId, type: number, row: Row): Row => ({ id, bufftype: type, desc: `buff_${id}`, turn: 3, ...row });

export const skillTables: Record<string, readonly Row[]> = {
  C_skillActive: all.map(({ id, action, aim, helps, missile = '', light = '', cast = `cast_${id}`, power }) => ({
    id,
    action,
    missile,
    ani: action === 'normalSkill' ? '' : cast,
    ani_pos: helps && aim === 'all' ? 4 : 1,
    hitAni: helps ? 'repair' : `impact_${power >= 2 ? 2 : 1}`,
    hitAni_pos: 3,
    // Who fights hand to hand stops before the target.
    moveTo: helps || action === 'exSkill' ? 0 : aim === 'first' || aim === 'weakest' ? 1 : 2,
    offsetXY: aim === 'first' || aim === 'weakest' ? [-170, 0] : [0, 0],
    skillBG: light && `back_${light}`,
    skillLight: '',
  })),
  skillBuff: [
    buff(BuffId.burning, 11, { effect: 'burning:loop', icon: 'burning' }),
    buff(BuffId.guarded, 12, { effect_start: 'guard', icon: 'guard', special: [] }),
    buff(BuffId.inspired, 13, { effect: 'aura:loop:1', effect_pos: 2, icon: 'inspired' }),
    buff(BuffId.jammed, 14, { effect: 'static:loop', effect_pos: 1, icon: 'jammed' }),
    buff(BuffId.dome, 15, { effect_start: 'dome', icon: 'dome', area: 1 }),
  ],
  // Stage 1 is the end of each round.
  skillBuffType: [
    { id: 11, name: 'buffType_1', attribute: 2, add: 2, stage: 1, icon: 'burning', isClear: 1 },
    { id: 12, name: 'buffType_2', attribute: 1, add: 1, stage: 1, icon: 'guard', isClear: 0 },
    { id: 13, name: 'buffType_3', attribute: 1, add: 1, stage: 1, icon: 'inspired', isClear: 1 },
    { id: 14, name: 'buffType_4', attribute: 2, add: 1, stage: 1, icon: 'jammed', isClear: 1, gray: 1 },
    { id: 15, name: 'buffType_5', attribute: 1, add: 1, stage: 1, icon: 'dome', isClear: 0 },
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
  [`buff_${BuffId.burning}`]: ['每回合结束时受到伤害', 'Takes damage at the end of each round'],
  [`buff_${BuffId.guarded}`]: ['由队友分担部分伤害', 'A team mate takes a part of the damage'],
  [`buff_${BuffId.inspired}`]: ['攻击提升', 'Attacks harder'],
  [`buff_${BuffId.jammed}`]: ['无法接受维修', 'Cannot be repaired'],
  [`buff_${BuffId.dome}`]: ['全队共享护盾', 'A shield that the whole side shares'],
};
