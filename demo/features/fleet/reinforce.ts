import { mapValues } from 'es-toolkit';
import { sumAttr } from '@/units/data/attributes';
import { int, takes } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { atLevel, type Effect, shown } from '../../battle/effects';
import type { Helper } from '../../battle/fight';
import { lookOf, type Skill } from '../../battle/skills';
import { Deed, tell } from '../../deeds';
import { feature, refuse } from '../../feature';
import { materials } from '../../materials';
import { DELETED } from '../../merge';
import type { ItemAmount, Player } from '../../player';
import { SUPPORT_HUB } from './supplies';

/*
 * Reinforcement robots, which support the teams of a line-up. A robot is an item and a unit by the same id.
 */

declare module '../../player' {
  interface BagData {
    reinforceMap: Record<string, { idAlias: string; reinforceId: number; star: number; level: number }>;
  }
  interface UserData {
    reinforceData: { level: number };
  }
}

export const MAX_STAR = 5;
const STARS = [0, 1, 2, 3, 4, 5];
const LEVELS = Array.from({ length: 30 }, (_, i) => i + 1);

export const ROBOTS = [
  // id, quality, what it does, names; its star and level with the sample player, 0 when he has none
  [7101, 6, 0, '雷霆炮台', 'Thunder Turret', 3, 12],
  [7102, 6, 1, '圣域穹顶', 'Sanctuary Dome', 2, 9],
  [7103, 5, 2, '修复蜂群', 'Mending Swarm', 4, 15],
  [7104, 5, 0, '穿云火箭', 'Skybreaker', 1, 6],
  [7105, 4, 3, '干扰信标', 'Jamming Beacon', 2, 8],
  [7106, 4, 0, '突击无人机', 'Raider Drone', 0, 3],
  [7107, 3, 1, '护盾工兵', 'Shield Sapper', 1, 0],
  [7108, 3, 2, '补给运输机', 'Supply Lifter', 0, 0],
] as const;

/** What each kind of robot does, with `x` from 1 to its highest star; in how many rounds it comes again, and its sign. */
const SKILLS: readonly (readonly [
  name: readonly [string, string],
  text: readonly [string, string],
  does: Effect,
  every: number,
  sign: string,
])[] = [
  [
    ['火力支援', 'Fire support'],
    ['对敌方前排造成自身攻击{0}%的伤害。', 'Hits the front of the enemy for {0}% of its attack.'],
    { what: 'harm', whom: 'front', by: 'x*10+90' },
    3,
    'missiles',
  ],
  [
    ['能量护盾', 'Energy shield'],
    ['为全队提供可吸收{0}%生命的护盾。', 'Shields the team for {0}% of its hull.'],
    { what: 'shield', whom: 'team', by: 'x+5' },
    4,
    'defend',
  ],
  [
    ['战地维修', 'Field repairs'],
    ['为最虚弱的机体修复{0}%生命。', 'Repairs {0}% of the weakest hull.'],
    { what: 'repair', whom: 'weakest', by: 'x*3+19' },
    4,
    'heal',
  ],
  [
    ['电子干扰', 'Jamming'],
    ['降低敌方{0}%速度，持续2回合。', 'Slows the enemy by {0}% for 2 rounds.'],
    { what: 'speed', whom: 'enemies', by: 'x*2+13', lowers: true, lasts: 2 },
    5,
    'bolt',
  ],
];
/** Robots with all stars come in the first round already, but for those that repair: nothing is damaged by then. */
const FIRST_ROUND = 2;
const repairs = (kind: number): boolean => SKILLS[kind][2].what === 'repair';
const comesIn = (kind: number, star: number): number => (star === MAX_STAR && !repairs(kind) ? 1 : FIRST_ROUND);
const SHOTS = 3;

const NOT_POSSIBLE = 13001;

/** What each robot is made of; it takes as much for every star. */
export const partOf = (robot: number): number => robot + 100;
const PART_COST = 30;
const OWNED_PARTS = [46, 18, 75, 30, 12, 64, 33, 8];
const parts = materials(
  ['可建造或升星对应的增援机器人。', 'For building its robot, and for its stars.'],
  ROBOTS.map(([id, color, , cn, en], i) => [
    partOf(id),
    color,
    `gear_robot${id}`,
    `${cn}组件`,
    `${en} part`,
    OWNED_PARTS[i],
  ]),
  [SUPPORT_HUB],
);
const costOf = (robot: number): ItemAmount[] => [{ id: partOf(robot), num: PART_COST }];

/** What its skill is for. */
const PURPOSES = [['damage'], ['shield', 'team'], ['heal'], ['control']] as const;

const keyOf = (robot: number): string => `r_${robot}`;
export const robotOf = ({ data }: Player, robot: number) => data.bagData.reinforceMap[keyOf(robot)];

/** What a level of a robot adds to all units. */
const firepower = (quality: number, lev: number) => ({ atk: 3 * quality * lev });
addsInFights('heroAttr', (_unit, player) =>
  sumAttr(ROBOTS.map(([id, quality]) => firepower(quality, robotOf(player, id)?.level ?? 0))),
);

/** Takes robots away, also from where they support a team. */
export function giveUpRobots(player: Player, keys: readonly string[]): void {
  const { reinforceMap } = player.data.bagData;
  // An empty map would take all robots away.
  if (keys.length === 0) return;
  const ids = keys.map((key) => reinforceMap[key]?.reinforceId);
  player.changeBag({ reinforceMap: Object.fromEntries(keys.map((key) => [key, DELETED as never])) });
  const atkAndDefMap = mapValues(player.data.userData.commonCountData?.atkAndDefMap ?? {}, (queues) =>
    queues.map((queue) => {
      const reinforceIdList = queue?.reinforceIdList?.map((id) => (id && ids.includes(id) ? null : id));
      return queue && reinforceIdList ? { ...queue, reinforceIdList } : queue;
    }),
  );
  player.changeUser({ commonCountData: { atkAndDefMap } });
}

/** What a robot has for itself. */
const ownOf = (quality: number) => quality * 100;
const starPower = (quality: number, star: number) => quality * 180 * (star + 1);
const levelPower = (quality: number, lev: number) => quality * 40 * lev;
/** How much more the level of the industry makes of stars and levels, in ten-thousandths; some robots have nothing of it. */
export const industryAt = (lev: number): number => 100 * lev;
const isAlone = (i: number): boolean => i % 4 === 3;

const battleSkill = (kind: number): number => 1001 + kind;
/** How a kind of robot acts with so many stars. */
export function supportAt(kind: number, star: number, atk: number): Omit<Helper, 'id'> {
  const [, , effect, every] = SKILLS[kind];
  const does = atLevel([effect], star + 1);
  const skill: Skill = { id: battleSkill(kind), action: 'activeSkill', does, segments: SHOTS };
  return { kind: 'reinforceSkill', atk, skill, first: comesIn(kind, star), every };
}

/** What the stars of a robot bring to the base … */
const starAttr = (quality: number, star: number) => ({
  add_hp: quality * 300 * (star + 1),
  add_atk: quality * 24 * (star + 1),
  add_def: quality * 9 * (star + 1),
});
/** … which has a share of them, in ten-thousandths, beside what it has by itself. */
export const shareAt = (lev: number): number => 1_000 + 55 * lev;
export const baseAt = (lev: number) => ({
  add_hp: 120 * lev + 500 * Math.floor(lev / 10),
  add_atk: 9 * lev,
  add_def: 4 * lev,
});

/** What the base gives each robot that is sent out: more to fire with, or more to shield and repair with. */
function givenByBase(player: Player): { atk: number; points: number } {
  const { baseLevel } = player.data.userData.reinforceCultivateData;
  const stars = ROBOTS.flatMap(([id, quality]) => {
    const robot = robotOf(player, id);
    return robot ? starAttr(quality, robot.star) : [];
  });
  const share = mapValues(sumAttr(stars), (value = 0) => (value * shareAt(baseLevel)) / 10_000);
  const { add_hp = 0, add_atk = 0, add_def = 0 } = sumAttr([baseAt(baseLevel), share]);
  return { atk: add_atk, points: Math.round(add_hp + ARMOUR * add_def) };
}
/** What a point of armour holds, in points of the hull. */
const ARMOUR = 10;

/** What a player's robot does in fights. */
export function supportOf(player: Player, robot: number): Omit<Helper, 'id'>[] {
  const i = ROBOTS.findIndex(([id]) => id === robot);
  const { star, level } = robotOf(player, robot) ?? {};
  if (star === undefined || level === undefined) return [];
  const [, quality, kind] = ROBOTS[i];
  const industry = isAlone(i) ? 0 : industryAt(player.data.userData.reinforceData.level);
  const grown = (starPower(quality, star) + levelPower(quality, level)) * (1 + industry / 10_000);
  const { atk, points } = givenByBase(player);
  const helper = supportAt(kind, star, Math.floor(ownOf(quality) + grown + atk));
  const { skill } = helper;
  const more = skill.does.flatMap((effect) =>
    effect.what === 'shield' || effect.what === 'repair' ? { ...effect, of: 'points' as const, by: points } : [],
  );
  return [{ ...helper, skill: { ...skill, does: [...skill.does, ...more] } }];
}

const skillOf = (kind: number, star: number): number => 71_500 + 10 * kind + star;
/** The same as the player develops it: it grows with the robot's stars. */
const grownSkillOf = (kind: number): number => 7_160 + kind;
const owned = ROBOTS.filter(([, , , , , , level]) => level > 0);

export default feature({
  sample: () => ({
    userData: { reinforceData: { level: 12 } },
    bagData: {
      ...parts.bag,
      reinforceMap: Object.fromEntries(
        owned.map(([reinforceId, , , , , star, level]) => {
          const idAlias = keyOf(reinforceId);
          return [idAlias, { idAlias, reinforceId, star, level }];
        }),
      ),
    },
  }),

  /** Others fall into their parts. */
  single(id) {
    if (!ROBOTS.some(([robot]) => robot === id)) return undefined;
    const record = { idAlias: keyOf(id), reinforceId: id, star: 0, level: 1 };
    return { map: 'reinforceMap', record, instead: { id: partOf(id), num: PART_COST } };
  },

  routes: {
    'game.reinforceHandler.create': takes({ reinforceId: int }, (player, { reinforceId }) => {
      if (robotOf(player, reinforceId)) refuse(NOT_POSSIBLE);
      player.spend(costOf(reinforceId));
      player.gain([{ id: reinforceId, num: 1 }]);
      tell(player, Deed.developRobot);
    }),

    'game.reinforceHandler.upStar': takes({ reinforceId: int }, (player, { reinforceId }) => {
      const robot = robotOf(player, reinforceId);
      if (!robot || robot.star >= MAX_STAR) refuse(NOT_POSSIBLE);
      player.spend(costOf(reinforceId));
      player.changeBag({ reinforceMap: { [robot.idAlias]: { star: robot.star + 1 } } });
      tell(player, Deed.developRobot);
    }),
  },

  tables: {
    item: [
      ...parts.tables.item,
      ...ROBOTS.map(([id, color]) => ({
        id,
        name: `robot_${id}`,
        text: 'robot_text',
        img: `robot_${id}`,
        itemType: 5,
        color,
        useType: 0,
        bagType: 0,
        maxLimit: 0,
        sales: [],
        obtain: [SUPPORT_HUB],
      })),
    ],
    hero: ROBOTS.map(([id, quality, kind]) => ({
      id,
      name: `robot_${id}`,
      nickname: `robot_${id}`,
      location: `robot_skill${kind}`,
      modelDes: 'robot_text',
      race: 0,
      job: 0,
      rarity: quality - 1,
      star: 0,
      max_star: MAX_STAR,
      isShow: 0,
      head: String(id),
    })),
    reinforce_robot_make: ROBOTS.map(([id, quality, kind], i) => ({
      id,
      quality,
      cost: costOf(id),
      label: PURPOSES[kind].map((purpose) => `robot_${purpose}`),
      inherit: isAlone(i) ? 2 : 1,
      max_star: MAX_STAR,
    })),
    reinforce_robot_star: ROBOTS.flatMap(([id, quality, kind]) =>
      STARS.map((star) => ({
        id,
        star,
        skill: grownSkillOf(kind),
        score: quality * 800 * (star + 1),
        base_harm: starPower(quality, star),
        ...starAttr(quality, star),
      })),
    ),
    reinforce_robot_lev: ROBOTS.flatMap(([id, quality]) =>
      LEVELS.map((lev) => ({
        id,
        lev,
        score: quality * 60 * lev,
        add_dam: levelPower(quality, lev),
        value: [firepower(quality, lev)],
      })),
    ),
    reinforce_robot_skill: ROBOTS.flatMap(([id, , kind]) =>
      STARS.map((star) => ({ id, star, lev: [0, 99], cd: SKILLS[kind][3], skill: skillOf(kind, star) })),
    ),
    reinforce_lev_desc: ROBOTS.map(([id, , kind]) => {
      const [, , effect, every] = SKILLS[kind];
      return {
        id,
        star: MAX_STAR,
        buff_label: ['robot_buffRounds', 'robot_buffAll'],
        buff_desc: ['robot_buffRounds_text', repairs(kind) ? 'robot_buffRepairs_text' : 'robot_buffAll_text'],
        buff_desc_value: [[every], repairs(kind) ? [atLevel([effect], MAX_STAR + 1)[0].by] : []],
      };
    }),
    heroGrow: ROBOTS.map(([heroID, quality]) => ({ heroID, atk: ownOf(quality) })),
    skill_desc: SKILLS.flatMap(([, , effect, every, sign], kind) => {
      const texts = { name: `robot_skill${kind}`, icon: `robot_${sign}`, base_desc: `robot_skill${kind}_text` };
      return [
        ...STARS.map((star) => ({
          ...texts,
          id: skillOf(kind, star),
          reinforce_ent_desc: 'robot_entry',
          value_desc: [[atLevel([effect], star + 1)[0].by], [], [], [every]],
        })),
        { ...texts, id: grownSkillOf(kind), value_desc: shown([effect]) },
      ];
    }),
    C_skillActive: SKILLS.map((_, kind) => lookOf(supportAt(kind, 0, 0).skill)),
  },

  codes: { [NOT_POSSIBLE]: ['现在无法进行此操作', 'That is not possible now'] },

  texts: {
    ...parts.texts,
    ...Object.fromEntries(ROBOTS.map(([id, , , cn, en]) => [`robot_${id}`, [cn, en]])),
    ...Object.fromEntries(
      SKILLS.flatMap(([name, text], i) => [
        [`robot_skill${i}`, name],
        [`robot_skill${i}_text`, text],
      ]),
    ),
    robot_text: ['随母舰出战的增援机器人。', 'A support robot that joins the battle from the carrier.'],
    robot_damage: ['输出', 'Damage'],
    robot_shield: ['护盾', 'Shield'],
    robot_team: ['全队', 'Team'],
    robot_heal: ['维修', 'Repairs'],
    robot_control: ['控制', 'Control'],
    robot_buffRounds: ['循环支援', 'Recurring support'],
    robot_buffRounds_text: ['每{0}回合入场一次。', 'Joins every {0} rounds.'],
    robot_buffAll: ['满星强化', 'All stars'],
    robot_buffAll_text: ['从第一回合起即可入场。', 'Joins from the first round on.'],
    robot_buffRepairs_text: ['维修量达到最高：{0}%生命。', 'Repairs the most it can: {0}% of the hull.'],
    robot_entry: ['战斗开始后每{0}回合入场一次。', 'Joins the battle every {0} rounds.'],
  },
});
