import { joinEqual } from '@/bag/ItemAmount';
import { listOf, takes, text } from '../../args';
import { type DeepPartial, feature, refuse } from '../../feature';
import type { ItemAmount, Player } from '../../player';
import { givenAt, Way } from '../../sources';
import { loseStars } from './cloudSync';
import { tidySlots } from './sync';
import {
  costsIn,
  FIRST_STAND_IN,
  levelCap,
  levelRows,
  STAND_INS,
  standInFor,
  starRows,
  stepRows,
  stepsTo,
} from './unitGrowth';
import { developments, giveUp, handBack, materialsIn, type Returned, UNITS, type UnitRecord } from './units';

/*
 * The assembly centre: surplus units are taken apart, and units of many stars taken back to their first one.
 */

const NOT_POSSIBLE = 10_141;
const MOST = 10;
const SALVAGE = 1071;
givenAt(Way.units, [SALVAGE]);
/** What units of 2 stars and more are worth. */
const WORTH = [2, 5, 15, 40, 80, 120, 160, 200, 250, 300, 360, 420, 490, 560, 640].map(
  (num): ItemAmount => ({ id: SALVAGE, num }),
);
const FIRST_DROP = 810_001;
const RESET_STARS = [6, 8, 10, 12];
const WHICH_RESET = [
  `只有${RESET_STARS.join('、')}星的机体可以重置星级`,
  `Only units of ${RESET_STARS.slice(0, -1).join(', ')} or ${RESET_STARS.at(-1)} stars can be reset`,
] as const;

const unitOf = (player: Player, key: string): UnitRecord => player.data.bagData.heroMap[key] ?? refuse(NOT_POSSIBLE);

/** Whether friends have the unit, or it defends its owner. */
function isHeld({ data: { userData } }: Player, key: string): boolean {
  const { friendHelpData, commonCountData } = userData as unknown as {
    friendHelpData?: { heroMap?: object };
    commonCountData?: { atkAndDefMap?: Record<string, ({ heroIdAliasList?: (string | null)[] } | null)[]> };
  };
  const defence = commonCountData?.atkAndDefMap?.['3-2'] ?? [];
  return key in (friendHelpData?.heroMap ?? {}) || defence.some((queue) => queue?.heroIdAliasList?.includes(key));
}

/** What the levels and breakthroughs beyond these have cost. */
const growthOf = ({ level, steps }: UnitRecord, ownLevel = 1, ownSteps = 0): ItemAmount[] =>
  [...levelRows.slice(ownLevel - 1, level - 1), ...stepRows.slice(ownSteps, steps)].flatMap((row) =>
    costsIn(row, 'need'),
  );

const gearOf = ({ wearEquipMap, wearChipMap }: UnitRecord): ItemAmount[] =>
  [...Object.values(wearEquipMap), ...Object.values(wearChipMap)].map(({ id }) => ({ id, num: 1 }));

/** What the stars above the first one have taken. */
function starsOf({ id, star }: UnitRecord): ItemAmount[] {
  const first = UNITS.find((unit) => unit[0] === id)![4];
  return joinEqual(
    starRows
      .filter((row) => row.bid === id && Number(row.star) >= first && Number(row.star) < star)
      .flatMap((row) => [
        ...costsIn(row, 'need1').map(({ id: same, num }) => ({ id: same, num })),
        ...(costsIn(row, 'need2') as unknown as { star: number; num: number }[]).map((need) => ({
          id: standInFor(need.star),
          num: need.num,
        })),
        ...costsIn(row, 'need3'),
      ]),
  );
}

const resettable = (player: Player, key: string): UnitRecord => {
  const unit = unitOf(player, key);
  return RESET_STARS.includes(unit.star) ? unit : refuse(NOT_POSSIBLE);
};

/** A unit at its first star, with no more levels than that allows, and what it gives back for that. */
function atFirstStar(unit: UnitRecord): { after: DeepPartial<UnitRecord> & { star: number }; returned: Returned[] } {
  const star = UNITS.find(([id]) => id === unit.id)![4];
  const level = Math.min(unit.level, levelCap(star));
  const steps = Math.min(unit.steps, stepsTo(levelCap(star)));
  const lost = developments.filter(({ undone }) => undone);
  return {
    after: Object.assign({ star, level, steps }, ...lost.map(({ undone }) => undone)),
    returned: [
      ...joinEqual([...starsOf(unit), ...growthOf(unit, level, steps)]),
      ...lost.flatMap(({ cost }) => cost(unit)),
    ],
  };
}

export default feature({
  routes: {
    'game.assemblyCenterHandler.resolveHero': takes({ heroIds: listOf(text) }, (player, { heroIds }) => {
      const units = [...new Set(heroIds)].map((key) => unitOf(player, key));
      if (units.length === 0 || units.length > MOST) refuse(NOT_POSSIBLE);
      if (units.some(({ idAlias, lock }) => lock || isHeld(player, idAlias))) refuse(NOT_POSSIBLE);
      // What they wear goes back into the bag as it is.
      const gear = units.flatMap(gearOf);
      giveUp(player, heroIds);
      const materials = units.flatMap((unit) => [
        ...(WORTH[unit.star - 2] ? [WORTH[unit.star - 2]] : []),
        ...growthOf(unit),
        ...materialsIn(unit),
      ]);
      return { rewards: joinEqual([...player.gain(joinEqual(materials)), ...gear]) };
    }),

    'game.assemblyCenterHandler.preReSetStar': takes({ heroId: text }, (player, { heroId }) => ({
      rewards: atFirstStar(resettable(player, heroId)).returned,
    })),

    'game.assemblyCenterHandler.reSetStar': takes({ heroId: text }, (player, { heroId }) => {
      const unit = resettable(player, heroId);
      const { after, returned } = atFirstStar(unit);
      loseStars(player, unit.id, unit.star, after.star);
      player.changeBag({ heroMap: { [heroId]: after } });
      tidySlots(player);
      return { rewards: handBack(player, returned) };
    }),
  },

  tables: {
    massProduceConfig: [
      { id: 'extract_limit', name: [MOST] },
      { id: 'extract_reward', name: WORTH.map((_, i) => FIRST_DROP + i) },
      { id: 'camp_common_12345_star', name: STAND_INS.map((_, i) => FIRST_STAND_IN + i) },
      { id: 'camp_common_12345_item', name: STAND_INS.map((id) => ({ id, num: 1 })) },
    ],
    drop: WORTH.map(({ id, num }, i) => ({ id: FIRST_DROP + i, drop: [10_000, id, num] })),
  },

  texts: {
    massproduce_help_sale: [
      '分解机体会返还升级与突破消耗的材料，星级折算为机体残片，穿戴的装备与芯片将回到仓库。\n已锁定、防守中或已借出的机体需要先解除。\n机体残片可在重构商店使用。',
      'Dismantled units return what their levels have cost, and salvage for their stars; their gear goes back into storage.\nLocked, defending and lent units have to be released first.\nSpend salvage in the salvage shop.',
    ],
    // For units with fewer stars than the first of these, and for those between them.
    '7_varkon_4': WHICH_RESET,
    '6_varkon_10039': WHICH_RESET,
    '4_wish79': ['已选择 {0}', 'Chosen: {0}'],
    '4_wish82': ['一次最多选择 {0} 台机体', 'No more than {0} units at once'],
    '4_wish92': ['没有可以一键选择的机体', 'There are no common units to pick'],
    '4_wish122': ['该机体已锁定，是否解锁？', 'The unit is locked. Unlock it?'],
    '4_wish130': ['{0}：其余机体已锁定', '{0}: the others are locked'],
    '4_wish131': ['{0}：其余机体正在使用或已培养', '{0}: the others are in use or developed'],
    '4_wish134': ['没有可分解的机体', 'Nothing to dismantle'],
    '7_build_7': ['这是珍稀机体，确定选择吗？', 'This unit is very rare. Choose it all the same?'],
    decompose_hero_tips: ['该机体星级较高，确定选择吗？', 'This unit has many stars. Choose it all the same?'],
    '9_friendhelp_22': ['机体已借给好友，无法分解', 'Friends have this unit: it cannot be dismantled'],
    '4_guild127': ['阵容正在战斗中，无法调整', 'The line-up is fighting and cannot change'],
  },

  codes: {
    [NOT_POSSIBLE]: ['这些机体当前无法分解或重置', 'These units are in use or cannot be reset'],
  },
});
