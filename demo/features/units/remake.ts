import { picks, takes, text } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { type Cell, feature, refuse } from '../../feature';
import { materials } from '../../materials';
import type { ItemAmount, Player } from '../../player';
import { giveUp, UNITS } from './units';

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

addsInFights(({ job, reformLev = 0 }) => atLevel(job, reformLev));

/** Each tier ends with a copy of the unit. */
const costOf = (level: number): Cell[] => {
  const price = { ...priceOf(level) };
  return level % 5 === 0 ? [price, { id: 0, star: 5, num: 1 }] : [price];
};

/** What a reset would give back. */
export function remakeReturns(player: Player, idAlias: string): ItemAmount[] {
  const level = player.data.bagData.heroMap[idAlias]?.reformLev ?? 0;
  const num = Array.from({ length: level }, (_, i) => priceOf(i + 1).num).reduce((sum, one) => sum + one, 0);
  return num > 0 ? [{ id: PARTS, num }] : [];
}

export default feature({
  sample: () => ({ bagData: stuff.bag }),

  routes: {
    'game.reformHandler.levelUp': takes({ heroId: text, costs: picks }, (player, { heroId, costs }) => {
      const level = (player.data.bagData.heroMap[heroId] ?? refuse(NOT_POSSIBLE)).reformLev ?? 0;
      if (level >= LEVELS) refuse(NOT_POSSIBLE);
      player.spend([priceOf(level + 1)]);
      giveUp(player, costs);
      player.changeBag({ heroMap: { [heroId]: { reformLev: level + 1 } } });
    }),

    'game.reformHandler.levelReset': takes({ heroId: text }, (player, { heroId }) => {
      player.gain(remakeReturns(player, heroId));
      player.changeBag({ heroMap: { [heroId]: { reformLev: 0 } } });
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
