/*
 * Lets the player pay for levels in two studies: six types of knowledge that serve all units, and
 * six types for each camp that serve the units of its race. Levels are stored by type in
 * commandKnowledgeData, where a missing entry counts as 0. The callback given to addsInFights
 * turns them into attributes. Knowledge can rise in any order, whereas the types of a camp take
 * turns. A reset sets one camp back to 0 for a price and returns part of what its levels took.
 */
import { sumAttr } from '@/units/data/attributes';
import { int, optional, takes } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { feature, refuse, table } from '../../feature';
import { materials } from '../../materials';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { campOf } from '../units/camps';

/*
 * What the commander studies: the knowledge that strengthens all units, and the camps of the five races, each with a
 * commander who stands for it.
 */

type Levels = Record<number, number>;

interface Study {
  knowledgeTypeMap: Levels;
  /**
   * By camp, then by type. The number of a camp is also the race of the units that it strengthens.
   */
  commandTypeMap: Record<number, Levels>;
  /**
   * Counts the resets of all camps together. While it is 0, the next reset has the fixed price.
   */
  resetNum: number;
}

declare module '../../player' {
  interface UserData {
    commandKnowledgeData: Study;
  }
}

/**
 * AT_TOP also answers a type of a camp that is not in turn and a reset that names no camp.
 */
const [AT_TOP, NO_MONEY] = [12001, 2208];
const NOTES = 42;
const KNOWLEDGE_TOP = 10;
const CAMP_TOP = 20;
/**
 * KNOWLEDGE and CAMP_ATTRS have one row for each of these, type 1 being the first. A further row
 * needs its number here, or sum, inTurn and the refund would pass it over.
 */
const TYPES = [1, 2, 3, 4, 5, 6];

const stuff = materials(
  ['指挥官用它钻研战法。', 'The commander studies with them.'],
  [[NOTES, 4, 'data_study', '战术笔记', 'Field notes', 1_460]],
);

const KNOWLEDGE = [
  // the attribute, what a level adds, names
  ['atk_per', 60, '火力学', 'Firepower'],
  ['hp_max_per', 80, '结构学', 'Structure'],
  ['def_per', 60, '装甲学', 'Armour'],
  ['crit', 25, '弹道学', 'Ballistics'],
  ['crit_r', 25, '防护学', 'Shielding'],
  ['hit_magic', 30, '电子战', 'Signals'],
] as const;

const CAMP_ATTRS = [
  ['damage', 20],
  ['damage_r', 20],
  ['atk_per', 40],
  ['hp_max_per', 50],
  ['skill_damage', 15],
  ['skill_damage_r', 15],
] as const;

/** Who commands each camp. */
const LEADERS = [
  ['雷恩', 'Rayne'],
  ['伊莎', 'Isha'],
  ['巴托', 'Barto'],
  ['诺瓦', 'Nova'],
  ['凯恩', 'Kane'],
] as const;

/**
 * The price of going from this level to the next: at level 8 it is 180 notes and 72,000 gold. The
 * empty list at the top marks the end, and the route refuses before it would be spent.
 */
const knowledgeCost = (lev: number): ItemAmount[] =>
  lev < KNOWLEDGE_TOP
    ? [
        { id: NOTES, num: 20 * (lev + 1) },
        { id: GOLD, num: 8_000 * (lev + 1) },
      ]
    : [];
const campCost = (lev: number): ItemAmount[] =>
  lev < CAMP_TOP
    ? [
        { id: NOTES, num: 15 * (lev + 1) },
        { id: GOLD, num: 6_000 * (lev + 1) },
      ]
    : [];

const studyOf = (player: Player): Study => player.data.userData.commandKnowledgeData;
const sum = (levels: Levels = {}): number => TYPES.reduce((all, type) => all + (levels[type] ?? 0), 0);

/** The type whose turn it is. */
const inTurn = (levels: Levels = {}): number =>
  TYPES.find((type) => (levels[type] ?? 0) !== (levels[1] ?? 0)) ?? TYPES[0];

/**
 * allAt(8, 3) gives 9, 9, 9, 8, 8, 8, a round that has got as far as type 3. This is the shape
 * that inTurn expects.
 */
const allAt = (lev: number, more = 0): Levels =>
  Object.fromEntries(TYPES.map((type) => [type, type <= more ? lev + 1 : lev]));

/** All units gain by the knowledge and those of a race by its camp, while the player is in a guild. */
addsInFights('studyPro', ({ race }, player) => {
  // Without a guild the levels stay stored but add nothing.
  if (!player.data.userData.guildId) return {};
  const { knowledgeTypeMap, commandTypeMap } = studyOf(player);
  const gains = (rows: readonly (readonly [string, number, ...unknown[]])[], levels: Levels = {}) =>
    rows.map(([attr, growth], i) => ({ [attr]: growth * (levels[i + 1] ?? 0) }));
  // Both studies can raise the same attribute, so the gains are summed, not spread into one
  // object. Knowledge type 1 at level 9 and camp type 3 at level 6 give 540 + 240 = 780 atk_per.
  return sumAttr([...gains(KNOWLEDGE, knowledgeTypeMap), ...gains(CAMP_ATTRS, commandTypeMap[race])]);
});

export default feature({
  sample: () => ({
    bagData: stuff.bag,
    userData: {
      commandKnowledgeData: {
        knowledgeTypeMap: allAt(8, 3),
        commandTypeMap: { 1: allAt(6, 2), 2: allAt(3), 3: allAt(2, 5), 4: allAt(0, 4) },
        resetNum: 0,
      },
    },
  }),

  routes: {
    'game.commandKnowledgeHandler.getData'(player) {
      const { knowledgeTypeMap, commandTypeMap, resetNum } = studyOf(player);
      // Each camp goes out as one total: levels of 7, 7, 6, 6, 6, 6 are sent as 38.
      const steps = Object.entries(commandTypeMap).map(([camp, levels]) => [camp, sum(levels)]);
      return { knowledgeTypeMap, commandTypeMap: Object.fromEntries(steps), resetNum };
    },

    'game.commandKnowledgeHandler.upgradeKnowledge': takes({ type: int }, (player, { type }) => {
      const level = studyOf(player).knowledgeTypeMap[type] ?? 0;
      if (level >= KNOWLEDGE_TOP) refuse(AT_TOP);
      player.spend(knowledgeCost(level));
      player.changeUser({ commandKnowledgeData: { knowledgeTypeMap: { [type]: level + 1 } } });
      return { type, level: level + 1 };
    }),

    // The wheel names a commander where the camps of the study name themselves.
    'game.commandKnowledgeHandler.upgradeCommand': takes(
      { camp: optional(int), type: int },
      (player, { camp, type }) => {
        // Without a camp in the request, type holds the camp. With one, type is the type to raise.
        const at = camp ?? type;
        const levels = studyOf(player).commandTypeMap[at] ?? {};
        // The first type that differs from type 1 is the one behind, and if none differs, type 1
        // begins the next round. Levels of 7, 7, 6, 6, 6, 6 give type 3.
        const next = inTurn(levels);
        const level = levels[next] ?? 0;
        // As the types rise in turn, the next one stands at 20 just when all six do. A request
        // that names a camp has to name this type as well.
        if (level >= CAMP_TOP || (camp !== undefined && type !== next)) refuse(AT_TOP);
        player.spend(campCost(level));
        player.changeUser({ commandKnowledgeData: { commandTypeMap: { [at]: { [next]: level + 1 } } } });
        // The study is read again after the write, so that the total includes the new level. A
        // request with a camp gets the level of the one type instead.
        return { type, level: camp === undefined ? sum(studyOf(player).commandTypeMap[at]) : level + 1 };
      },
    ),

    'game.commandKnowledgeHandler.resetCommand': takes(
      { camp: optional(int), type: optional(int) },
      (player, { camp, type }) => {
        const at = camp ?? type ?? refuse(AT_TOP);
        const { commandTypeMap, resetNum } = studyOf(player);
        const levels = commandTypeMap[at] ?? {};
        // The first reset takes 20, later ones 2 for each level of the camp: 76 for 38 levels.
        const price = resetNum ? 2 * sum(levels) : 20;
        // Tested ahead of spend, so that the refusal carries this code.
        if (player.count(DIAMOND) < price) refuse(NO_MONEY);
        player.spend([{ id: DIAMOND, num: price }]);
        // Rebuilds what the levels took, from campCost(0) up to the last one paid. A type at level
        // 2 gives 15 + 30 notes and 6,000 + 12,000 gold.
        const spent = TYPES.flatMap((one) =>
          Array.from({ length: levels[one] ?? 0 }, (_, lev) => campCost(lev)),
        ).flat();
        // Notes come back at 80% and gold at 50%, each entry rounded down on its own: a type at
        // level 2 returns 12 + 24 = 36 notes and 9,000 gold. return_resource in command_config
        // announces these shares and has to change with them.
        player.gain(spent.map(({ id, num }) => ({ id, num: Math.floor(num * (id === NOTES ? 0.8 : 0.5)) })));
        // The zeros are written out for each type. The upgrade writes single levels and counts on
        // the others staying, so an empty object here would clear nothing.
        player.changeUser({ commandKnowledgeData: { commandTypeMap: { [at]: allAt(0) }, resetNum: resetNum + 1 } });
        return { type: at, level: 0 };
      },
    ),
  },

  tables: {
    ...stuff.tables,
    command_knowledge: KNOWLEDGE.flatMap(([attr, growth], i) =>
      Array.from({ length: KNOWLEDGE_TOP + 1 }, (_, lev) => ({
        type: i + 1,
        lev,
        name: `command_knowledge${i + 1}`,
        atr: lev ? [{ [attr]: growth * lev }] : [],
        cost: knowledgeCost(lev),
      })),
    ),
    command_upgrade: LEADERS.flatMap((_, c) =>
      CAMP_ATTRS.flatMap(([attr, growth], i) =>
        Array.from({ length: CAMP_TOP + 1 }, (_, lev) => ({
          camp: c + 1,
          type: i + 1,
          lev,
          lev_show: lev,
          lev_min_show: i,
          name: `command_leader${c + 1}`,
          atr: lev ? [{ [attr]: growth * lev }] : [],
          cost: campCost(lev),
        })),
      ),
    ),
    command_upgrade_atr: LEADERS.flatMap((_, c) => CAMP_ATTRS.map(([attr]) => ({ type: c + 1, atr_show: attr }))),
    command_config: table(
      ['name', 'value'],
      [
        ['max_knowledge_lev', [KNOWLEDGE_TOP * KNOWLEDGE.length]],
        ['lev_min_show_max', [CAMP_TOP]],
        ['reset_item', [DIAMOND]],
        ['first_reset_consume', [20]],
        ['reset_consume_var', [2]],
        ['return_resource', [NOTES, 8_000, GOLD, 5_000]],
      ],
    ),
  },

  texts: {
    ...stuff.texts,
    ...Object.fromEntries(KNOWLEDGE.map(([, , cn, en], i) => [`command_knowledge${i + 1}`, [cn, en]])),
    ...Object.fromEntries(
      LEADERS.map(([cn, en], i) => {
        const [cnCamp, enCamp] = campOf(i + 1);
        return [`command_leader${i + 1}`, [`${cn}·${cnCamp}`, `${en} · ${enCamp}`]];
      }),
    ),
    ...Object.fromEntries(
      [1, 2, 3, 5, 6].map((n, i) => {
        // The keys leave out 4, so 5 names camp 4 and 6 names camp 5.
        const [cn, en] = campOf(i + 1);
        return [`10_commanderstudy${n}`, [`${cn}阵营`, `${en} units`]];
      }),
    ),
    '10_commanderstudy_10001': ['{0} Lv.{1}', '{0} Lv.{1}'],
    '10_commanderstudy_10002': [
      '{0} <color={1}>{2}</color><br/>{3} <color={4}>{5}</color>',
      '{0} <color={1}>{2}</color><br/>{3} <color={4}>{5}</color>',
    ],
    '10_commanderstudy_10005': ['指挥学识', 'Command knowledge'],
    '10_commanderstudy_10007': ['学识', 'Knowledge'],
    '10_commanderstudy_10010': ['{0}加成', '{0}'],
    command_knowledge_tips: [
      '研习学识可提升全部机体的属性，加入公会后生效。全部学识达到8级后开启阵营研习，强化对应阵营的机体。',
      'Knowledge strengthens all your units while you are in a guild. Once all of it has reached level 8 you can study the races, too, which strengthens the units of each.',
    ],
    command_upgrade_tips: [
      '每位指挥官只强化所属阵营的机体。重置指挥官会返还部分材料。',
      'Each commander strengthens the units of one race. A reset returns a part of what was spent.',
    ],
    '4_knowledge4': ['下级增加', 'Next adds'],
    '4_knowledge8': ['研习成功', 'Studied'],
    '4_knowledge9': ['已满级', 'Max'],
    '4_knowledge11': ['指挥学识', 'Command knowledge'],
    '4_knowledge12': ['指挥官', 'Commanders'],
    '4_guild92': ['尚无可重置的等级', 'There is nothing to reset'],
    '4_SPACE11': ['尚未满足条件', 'Not open yet'],
  },

  codes: { [AT_TOP]: ['已达到最高等级', 'Highest level reached'] },
});
