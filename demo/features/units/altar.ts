import { joinEqual } from '@/bag/ItemAmount';
import { takes, text } from '../../args';
import { feature, refuse } from '../../feature';
import { DIAMOND, type Player } from '../../player';
import { tidySlots } from './sync';
import { costsIn, levelRows, stepRows } from './unitGrowth';

/*
 * The altar: units are taken back to their first level, a few times for free.
 */

const NOT_POSSIBLE = 10_171;
const COST = { id: DIAMOND, num: 100 };
const [FREE_LEVEL, FREE_CHANCES] = [101, 5];

/** How often each player was served for free. */
const used = new WeakMap<Player, number>();

export default feature({
  routes: {
    'game.assemblyCenterHandler.getList': (player) => ({ data: { freeNum: used.get(player) ?? 0 } }),

    'game.assemblyCenterHandler.reSetHero': takes({ heroId: text }, (player, { heroId }) => {
      const { level, steps } = player.data.bagData.heroMap[heroId] ?? refuse(NOT_POSSIBLE);
      const freeNum = used.get(player) ?? 0;
      const isFree = level < FREE_LEVEL && freeNum < FREE_CHANCES;
      if (isFree) used.set(player, freeNum + 1);
      else player.spend([COST]);
      const rows = [...levelRows.slice(0, level - 1), ...stepRows.slice(0, steps)];
      player.changeBag({ heroMap: { [heroId]: { level: 1, steps: 0 } } });
      tidySlots(player);
      const rewards = player.gain(joinEqual(rows.flatMap((row) => costsIn(row, 'need'))));
      return { rewards, data: { freeNum: used.get(player) ?? 0 } };
    }),
  },

  tables: {
    massProduceConfig: [
      { id: 'reset_cost', name: [COST] },
      { id: 'reset_free_limit', name: [FREE_LEVEL] },
      { id: 'reset_free_chance', name: [FREE_CHANCES] },
      { id: 'reset_star', name: [6, 8, 10, 12] },
    ],
  },

  texts: {
    '4_wish83': ['低于 {0} 级的机体可免费重置，剩余次数 {1}', 'Free below level {0}, chances left: {1}'],
  },

  codes: { [NOT_POSSIBLE]: ['当前无法进行该操作', 'This is not possible now'] },
});
