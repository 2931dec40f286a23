import { takes, text } from '../../args';
import { feature, refuse } from '../../feature';
import { DIAMOND, type ItemAmount, type Player } from '../../player';
import { costsIn, levelRows, stepRows } from './unitGrowth';

/*
 * The altar: units are taken back to their first level, a few times for free.
 */

const NOT_POSSIBLE = 10_171;
const COST = { id: DIAMOND, num: 100 };
const [FREE_LEVEL, FREE_CHANCES] = [101, 5];

/** How often each player was served for free. */
const used = new WeakMap<Player, number>();

export function merged(items: readonly ItemAmount[]): ItemAmount[] {
  const sums = new Map<number, number>();
  for (const { id, num } of items) sums.set(id, (sums.get(id) ?? 0) + num);
  return [...sums].map(([id, num]) => ({ id, num }));
}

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
      const rewards = player.gain(merged(rows.flatMap((row) => costsIn(row, 'need'))));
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
    heroAltar_title: ['重构祭坛', 'Altar'],
    heroAltar_assembly: ['分解', 'Take apart'],
    heroAltar_rebirth: ['重生', 'Rebirth'],
    heroAltar_fallback: ['回退', 'Fallback'],
    heroAltar_more: ['敬请期待', 'To come'],
    heroAltar_choose: ['选择机体', 'Choose a unit'],
    heroAltar_nobody: ['没有符合条件的机体', 'There is no such unit'],
    heroAltar_returns: ['返还材料', 'What comes back'],
    heroAltar_nothing: ['没有可返还的材料', 'Nothing comes back'],
    heroAltar_fallbackText: [
      '将六星及以上的机体回退至初始星级，并返还升星消耗的材料。',
      'Takes units of six stars or more back to their first star, and returns what the stars have cost.',
    ],
    heroAltar_preview: ['预览', 'Preview'],
    '4_wish83': ['{0} 级以下的机体可免费重生，剩余次数 {1}', 'Free below level {0}, chances left: {1}'],
    heroInfo_title: ['机体详情', 'Unit'],
    heroInfo_own: ['我的机体', 'Owned'],
    heroInfo_attributes: ['属性', 'Attributes'],
    heroInfo_gear: ['装备', 'Gear'],
    heroInfo_story: ['故事', 'Story'],
  },

  codes: { [NOT_POSSIBLE]: ['当前无法进行该操作', 'This is not possible now'] },
});
