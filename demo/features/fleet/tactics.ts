import { mapValues, sumBy } from 'es-toolkit';
import { raise } from '@/units/data/attributes';
import { count, int, takes } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { type Ability, actsInFights, atLevel, filled } from '../../battle/effects';
import { feature, refuse } from '../../feature';
import { materials } from '../../materials';
import type { ItemAmount, Player } from '../../player';
import { isBeginner } from '../app/account';

/*
 * The six tactics of the ship. Their record is no part of the login data: each reply has what has changed of it.
 */

interface Tactics {
  goWarTactic: number;
  tacticsList: { id: number; level: number }[];
}

const LOCKED = 1701;
const [ORDER, MANUAL, RECORD] = [2031, 2032, 2033];
const TOP = 20;

const stuff = materials(
  ['用于研习战术。', 'Teaches tactics.'],
  [
    [ORDER, 5, 'plan_order', '战术授权令', 'Tactical order', 30],
    [MANUAL, 3, 'data_manual', '战术手册', 'Tactics manual', 940],
    [RECORD, 4, 'data_record', '战役档案', 'Campaign record', 260],
  ],
);

const TACTICS = [
  // names, description, what it raises
  ['锋矢', 'Arrowhead', '集中火力突破敌阵。', 'Breaks through with all guns ahead.', { hp_max: 90, atk: 14, speed: 1 }],
  ['坚壁', 'Bulwark', '以重甲阵线消耗敌人。', 'Wears the enemy down behind armour.', { hp_max: 160, def: 9, speed: 1 }],
  ['游击', 'Skirmish', '以速度打乱敌方节奏。', 'Upsets the enemy with speed.', { hp_max: 70, atk: 10, speed: 2 }],
  ['合围', 'Pincer', '从两翼压缩敌方空间。', 'Closes in from both wings.', { hp_max: 80, atk: 12, def: 4, speed: 1 }],
  ['后援', 'Relief', '持续维修与补给友军。', 'Keeps the own side repaired.', { hp_max: 140, atk: 6, def: 6, speed: 1 }],
  ['决战', 'Last Stand', '背水一战的最终指令。', 'The order of last resort.', { hp_max: 120, atk: 18, speed: 2 }],
] as const;

/** The levels at which the four slots get their next skill. */
const SLOTS = [
  [1, 6, 11, 16],
  [3, 8, 13, 18],
  [5, 10, 15],
  [7, 14, TOP],
];
/** What the skills of each slot do for every unit of the line-up. */
const EFFECTS: readonly Ability[] = [
  {
    text: ['开战首回合，全队伤害+{0}%。', 'In the first round, team damage +{0}%.'],
    does: { what: 'damage', by: 'x*4+2', rounds: [1, 1] },
  },
  {
    text: ['每次击破敌人后恢复{0}%生命。', 'Each enemy brought down repairs {0}% of the hull.'],
    does: { when: 'kill', what: 'repair', by: 'x*4+4' },
  },
  {
    text: ['生命低于一半后，受到的伤害-{0}%。', 'Once half of the hull is gone, damage taken -{0}%.'],
    does: { when: 'weak', what: 'damageR', by: 'x*4+6' },
  },
  {
    text: [
      '母舰释放技能后，全队攻击+{0}%，持续2回合。',
      'After each of the carrier’s skills, attack +{0}% for two rounds.',
    ],
    does: { when: 'ship', what: 'atk', by: 'x*4+8', lasts: 2 },
  },
];

const skillId = (tactic: number, slot: number, n: number): number => tactic * 1000 + slot * 100 + n;
/** How many skills of a slot the level has opened. */
const opened = (slot: number, level: number): number => SLOTS[slot - 1].filter((unlock) => unlock <= level).length;

const skills = TACTICS.flatMap((_, i) =>
  SLOTS.flatMap((levels, s) =>
    levels.map((unlock, n) => ({ id: skillId(i + 1, s + 1, n + 1), tactic: i + 1, slot: s + 1, n: n + 1, unlock })),
  ),
);

/** From this level on the steps take orders instead of records. */
const MASTERY = 15;
const costOf = (level: number): ItemAmount[] =>
  level < TOP
    ? [
        { id: MANUAL, num: 20 * level },
        level < MASTERY ? { id: RECORD, num: 6 * level } : { id: ORDER, num: level + 1 - MASTERY },
      ]
    : [];

/** What a tactic gives at a level. */
const gainsOf = (tactic: number, level: number): Record<string, number> =>
  mapValues(TACTICS[tactic - 1][4] as Record<string, number>, (value) => value * level);

/** The levels of all tactics together raise what each gives. */
const BONDS = [6, 12, 20, 32, 48, 64, 80, 100, 120].map((lev, i) => ({
  lev,
  hp_max_per: 150 * (i + 1),
  atk_per: 120 * (i + 1),
  speed_per: 50 * (i + 1),
}));

const states = new WeakMap<Player, Tactics>();

function tacticsOf(player: Player): Tactics {
  const levels = isBeginner(player) ? [] : [12, 7, 3, 1];
  const state = states.get(player) ?? {
    goWarTactic: levels.length ? 1 : 0,
    tacticsList: levels.map((level, i) => ({ id: i + 1, level })),
  };
  states.set(player, state);
  return state;
}

/** Puts a tactic to a level; the reply has the list. */
function setLevel(player: Player, id: number, level: number): Pick<Tactics, 'tacticsList'> {
  const state = tacticsOf(player);
  state.tacticsList = [...state.tacticsList.filter((tactic) => tactic.id !== id), { id, level }];
  return { tacticsList: state.tacticsList };
}

/** 0 for one that is still locked. */
export const tacticLevel = (player: Player, id: number): number =>
  tacticsOf(player).tacticsList.find((tactic) => tactic.id === id)?.level ?? 0;

/** What a line-up goes by for which none was chosen. */
export const tacticInUse = (player: Player): number => tacticsOf(player).goWarTactic || 1;

const levelOf = (player: Player, id: number): number => tacticLevel(player, id) || refuse(LOCKED);

/** A line-up has what its tactic gives. */
addsInFights('heroAttr', (_unit, player, battle) => {
  const level = tacticLevel(player, battle?.tacticsType ?? 0);
  if (!level) return {};
  const total = sumBy(tacticsOf(player).tacticsList, (tactic) => tactic.level);
  const bond: Record<string, number> = BONDS.findLast(({ lev }) => lev <= total) ?? {};
  return mapValues(gainsOf(battle!.tacticsType!, level), (value, key) =>
    raise(value, (bond[`${key}_per`] ?? 0) / 10_000),
  );
});

actsInFights((_unit, player, { tacticsType }) => {
  const level = tacticLevel(player, tacticsType ?? 0);
  return EFFECTS.flatMap(({ does }, i) => {
    const skill = opened(i + 1, level);
    return skill ? atLevel([does], skill) : [];
  });
});

export default feature({
  sample: () => ({ bagData: stuff.bag }),

  routes: {
    'game.tacticsHandler.list': (player) => tacticsOf(player),

    'game.tacticsHandler.open': takes({ tacticsId: int }, (player, { tacticsId }) => {
      if (!TACTICS[tacticsId - 1] || tacticLevel(player, tacticsId) > 0) refuse(LOCKED);
      player.spend([{ id: ORDER, num: 5 }]);
      return setLevel(player, tacticsId, 1);
    }),

    'game.tacticsHandler.setTactics': takes({ tacticsId: int }, (player, { tacticsId }) => {
      levelOf(player, tacticsId);
      tacticsOf(player).goWarTactic = tacticsId;
      return { goWarTactic: tacticsId };
    }),

    'game.tacticsHandler.upgrade': takes({ tacticsId: int, upLevel: count }, (player, { tacticsId, upLevel }) => {
      const level = levelOf(player, tacticsId);
      if (level + upLevel > TOP) refuse(LOCKED);
      player.spend(Array.from({ length: upLevel }, (_, i) => costOf(level + i)).flat());
      return setLevel(player, tacticsId, level + upLevel);
    }),

    'game.tacticsHandler.refUpgrade': takes({ tacticsId: int }, (player, { tacticsId }) => {
      const level = levelOf(player, tacticsId);
      player.gain(Array.from({ length: level - 1 }, (_, i) => costOf(i + 1)).flat());
      return setLevel(player, tacticsId, 1);
    }),
  },

  tables: {
    ...stuff.tables,
    tactics: TACTICS.map((_, i) => ({
      id: i + 1,
      name: `LAN.tactics${i + 1}`,
      desc: `tactics${i + 1}_desc`,
      cost: [{ id: ORDER, num: 5 }],
      need_meritorious: i === TACTICS.length - 1 ? [20] : [],
    })),
    tactics_lev: TACTICS.flatMap((_, i) =>
      Array.from({ length: TOP }, (_, l) => {
        const [type, lev] = [i + 1, l + 1];
        return {
          type,
          lev,
          cost: costOf(lev),
          skill_id: SLOTS.map((_, s) => skillId(type, s + 1, Math.max(1, opened(s + 1, lev)))),
          show_skill: skills.filter(({ tactic, unlock }) => tactic === type && unlock === lev).map(({ id }) => id),
          attr: gainsOf(type, lev),
        };
      }),
    ),
    tactics_skill: skills.map(({ id, tactic, slot, n, unlock }) => ({
      id,
      name: `tactics_skill${id}`,
      desc: `tactics_skill${id}_desc`,
      icon: `tactics_skill${tactic}${slot}`,
      skill_pos: slot,
      skill_lev: n,
      unlock_tactics_lev: unlock,
      next_skill: n < SLOTS[slot - 1].length ? id + 1 : 0,
    })),
    tactics_fetters: BONDS,
    system_open: [{ id: 99, condition: 'level=12', icon: '', text: 'unlock_tip_level' }],
  },

  texts: {
    ...stuff.texts,
    tactics_set_success: ['战术已启用', 'This tactic is now in use'],
    tactics_nextskill_tips: ['{0} 下一级 {1}', '{0}, next {1}'],
    '1_tactics_10006': ['{0}级解锁', 'At Lv.{0}'],
    '1_tactics_10017': ['战术总等级 {0}', 'Levels in all: {0}'],
    ...Object.fromEntries(
      TACTICS.flatMap(([cn, en, cnText, enText], i) => [
        [`tactics${i + 1}`, [cn, en]],
        [`tactics${i + 1}_desc`, [cnText, enText]],
      ]),
    ),
    ...Object.fromEntries(
      skills.flatMap(({ id, tactic, slot, n }) => {
        const [cn, en] = TACTICS[tactic - 1];
        return [
          [`tactics_skill${id}`, [`${cn}之势 ${slot}`, `${en} ${slot}`]],
          [`tactics_skill${id}_desc`, filled(EFFECTS[slot - 1].text, [EFFECTS[slot - 1].does], n)],
        ];
      }),
    ),
  },

  codes: { [LOCKED]: ['该战术尚不可用', 'This tactic is not available'] },
});
