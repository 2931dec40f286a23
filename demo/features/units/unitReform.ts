/*
 * Lets a unit open reforms of three types by giving up other units, and then choose which group
 * each opened type carries. Both routes keep their result in the unit's `reformMap`, where opening
 * a type makes the entry that the second route requires. The tables list the unlocks, costs and
 * upgrade texts for units of rarity 4 and above.
 */
import { int, picks, takes, text } from '../../args';
import { atLevel } from '../../battle/effects';
import { feature, refuse } from '../../feature';
import { UPGRADE_LEVELS, UPGRADES } from './reform';
import { giveUp, servedBy, UNITS } from './units';

/*
 * How units carry the reforms that the player has learnt.
 */

declare module './units' {
  // Merges with the interface in `./units`, so the fields are known wherever units are used. They
  // are optional, as units without reforms lack them.
  interface UnitRecord {
    /**
     * The keys are reform types. A `groupId` of 0 marks a type that is open but has no group set
     * yet.
     */
    reformMap?: Record<string, { groupId: number }>;
    inheritSkillId?: number;
  }
}

const NOT_POSSIBLE = 10_132;
/**
 * `type - 1` finds the entry in `UNLOCKS`, so the two lists must keep the same order. In the
 * table, types 1 and 2 take that many units of 3 stars, and type 3 takes one copy of the unit with
 * 5 stars.
 */
const TYPES = [1, 2, 3];
/** By star, or by level. */
const UNLOCKS = [
  [1, 6],
  [1, 8],
  [2, 140],
];
/**
 * The fourth field of a unit is its rarity.
 */
const owners = UNITS.filter(([, , , rarity]) => rarity >= 4);

export default feature({
  sample: () => ({ bagData: { heroMap: { h_1: { reformMap: { 1: { groupId: 1 } } } } } }),

  routes: {
    'game.reformHandler.openHeroReform': takes(
      { heroAliasId: text, reformType: int, costs: picks },
      (player, { heroAliasId, reformType, costs }) => {
        // An empty list of picks is refused, so opening a type always costs something.
        if (!player.data.bagData.heroMap[heroAliasId] || costs.length === 0) refuse(NOT_POSSIBLE);
        // Paid before the entry is written.
        giveUp(player, costs);
        player.changeBag({ heroMap: { [heroAliasId]: { reformMap: { [reformType]: { groupId: 0 } } } } });
      },
    ),

    'game.reformHandler.setHeroReform': takes(
      { heroAliasId: text, groupId: int, reformType: int },
      (player, { heroAliasId, groupId, reformType }) => {
        // Tests for the entry itself and not its `groupId`, so a type just opened with 0 passes.
        if (!player.data.bagData.heroMap[heroAliasId]?.reformMap?.[reformType]) refuse(NOT_POSSIBLE);
        player.changeBag({ heroMap: { [heroAliasId]: { reformMap: { [reformType]: { groupId } } } } });
      },
    ),
  },

  codes: { [NOT_POSSIBLE]: ['该技能改造尚未开启', 'This reform is not open to the unit'] },

  tables: {
    reform_inlay: owners.flatMap(([id, race]) =>
      TYPES.map((type) => ({
        id,
        type,
        unlock: UNLOCKS[type - 1],
        expend1: type === 3 ? [id, 5, 1] : '',
        expend2: type === 3 ? '' : [servedBy(race), 3, type],
      })),
    ),
    reform_skill_up: owners.flatMap(([id]) =>
      UPGRADES.flatMap(({ does }, i) =>
        Array.from({ length: UPGRADE_LEVELS }, (_, level) => ({
          id,
          pos: i + 1,
          lev: level + 1,
          desc: `varkonReform_effect${i + 1}`,
          value_desc: atLevel([does], level + 1).map(({ by }) => by),
        })),
      ),
    ),
    militaryInheritUnlock: owners.map(([id]) => ({ id, star: 8 })),
  },

  texts: {
    ...Object.fromEntries(UPGRADES.map(({ text }, i) => [`varkonReform_effect${i + 1}`, text])),
    '6_reform_10004': ['技能预览', 'Skills'],
    '6_reform_10011': ['{0} {1}级', '{0} Lv.{1}'],
    '6_reform_10012': ['{2}（{0}/{1}星）', '{2} ({0} of {1} stars)'],
    '6_reform_10045': ['星级不足', 'Too few stars'],
    '6_reform_10018': ['攻击', 'Attack'],
    '6_reform_10019': ['防御', 'Defence'],
    '6_reform_10020': ['支援', 'Support'],
    '6_reform_10023': ['装备技能', 'From equipment'],
    '6_reform_10024': ['芯片技能', 'From chips'],
    '6_reform_10026': ['{0}级：{1}', 'Lv.{0}: {1}'],
    '6_reform_10030': ['{0}/{1}', '{0}/{1}'],
    '6_reform_10047': ['没有符合条件的机体', 'You have no such unit'],
    '6_reform_10067': ['加入公会后才能前往', 'Join a guild first'],
  },
});
