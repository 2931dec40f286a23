import { range, sumBy } from 'es-toolkit';
import { picks, takes, text } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { type Cell, feature, refuse } from '../../feature';
import { materials } from '../../materials';
import type { ItemAmount } from '../../player';
import { developments, giveUp, handBack, type Returned, UNITS, type UnitRecord } from './units';

/*
 * Remaking units: thirty levels in six tiers, each group of units with its own bonuses.
 */

declare module './units' {
  interface UnitRecord {
    reformLev?: number;
  }
}

const NOT_POSSIBLE = 10_133;
const PARTS = 10_133;
const LEVELS = 30;
/** The groups follow those of the reform skills. */
const GROUP = 1_000;

const stuff = materials(
  ['用于机体的天赋改造。', 'For remaking units.'],
  [[PARTS, 5, 'gear_remake', '天赋改造部件', 'Remake part', 780]],
);
const priceOf = (level: number): ItemAmount => ({ id: PARTS, num: 10 + level * 4 });

const atLevel = (job: number, level: number) => ({
  add_atk: level * (job === 1 ? 60 : 95),
  add_hp: level * (job === 1 ? 1_100 : 700),
  add_def: level * (job === 1 ? 55 : 30),
});

addsInFights('reformAttr', ({ job, reformLev = 0 }) => atLevel(job, reformLev));

/** Each tier ends with a copy of the unit. */
const TIER = 5;
const COPY_STAR = 5;
const costOf = (level: number): Cell[] => {
  const price = { ...priceOf(level) };
  return level % TIER === 0 ? [price, { id: 0, star: COPY_STAR, num: 1 }] : [price];
};

/** What a reset gives back. */
export function remakeReturns({ id, reformLev = 0 }: UnitRecord): Returned[] {
  const parts = sumBy(range(1, reformLev + 1), (level) => priceOf(level).num);
  const copies = Math.floor(reformLev / TIER);
  return [
    { id: PARTS, num: parts },
    { id, num: copies, fixedStar: COPY_STAR },
  ].filter(({ num }) => num > 0);
}
const undone = { reformLev: 0 };
developments.push({ cost: remakeReturns, undone });

export default feature({
  sample: () => ({ bagData: stuff.bag }),

  routes: {
    'game.reformHandler.levelUp': takes({ heroId: text, costs: picks }, (player, { heroId, costs }) => {
      const level = (player.data.bagData.heroMap[heroId] ?? refuse(NOT_POSSIBLE)).reformLev ?? 0;
      if (level >= LEVELS) refuse(NOT_POSSIBLE);
      giveUp(player, costs, [priceOf(level + 1)]);
      player.changeBag({ heroMap: { [heroId]: { reformLev: level + 1 } } });
    }),

    'game.reformHandler.levelReset': takes({ heroId: text }, (player, { heroId }) => {
      handBack(player, remakeReturns(player.data.bagData.heroMap[heroId] ?? refuse(NOT_POSSIBLE)));
      player.changeBag({ heroMap: { [heroId]: undone } });
    }),
  },

  codes: { [NOT_POSSIBLE]: ['天赋改造已无法继续', 'The unit cannot be remade any further'] },

  tables: {
    ...stuff.tables,
    reform: UNITS.map(([id, , job]) => ({ id, group: GROUP + job, type: 0 })),
    reform_inlay: [1, 2, 3, 4, 5].flatMap((job) =>
      Array.from({ length: LEVELS }, (_, i) => ({
        group: GROUP + job,
        lv: i + 1,
        ...atLevel(job, i + 1),
        cost: costOf(i + 1),
      })),
    ),
  },

  texts: {
    ...stuff.texts,
  },
});
