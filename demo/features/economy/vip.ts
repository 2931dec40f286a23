/*
 * Turns a VIP level into rights and sells one pack for each level after the first. A single list
 * of rights feeds both the exported lookup and the tables, so the two agree. The packs are built
 * once, as the module loads, and serve the route that sells them as well as the pack table.
 */
import { int, takes } from '../../args';
import { feature, refuse } from '../../feature';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { dropGroup, itemsOf } from './drops';
import { byVip, vipExpOf } from './pay';
import { priceInShops } from './shops';

/*
 * The VIP levels: what each of them grants, and its pack.
 */

const NOT_FOR_YOU = 18106;
/**
 * Read by position, so the order within a tuple matters. A right holds from its since level on,
 * that level included: at level 7, right 15 is worth Math.floor(7 / 3) = 2.
 */
const RIGHTS: readonly (readonly [
  id: number,
  since: number,
  value: (level: number) => number,
  cn: string,
  en: string,
])[] = [
  [4, 1, (level) => level, '杂货商店刷新次数 +{0}', 'General store refreshes +{0}'],
  [15, 3, (level) => Math.floor(level / 3), '歼灭行动次数 +{0}', 'Annihilation tries +{0}'],
  [22, 2, (level) => level * 500, '金币兑换收益提升', 'More gold from exchanges'],
];

/** What a right is worth to the player; 0 without it. */
export function vipRight({ data }: Player, right: number): number {
  const { vip } = data.userData;
  const held = RIGHTS.find(([id, since]) => id === right && vip >= since);
  return held ? held[2](vip) : 0;
}

/** One for each level but the first, which nobody pays for. */
const packs = byVip((level) => level)
  .slice(1)
  .map((level) => {
    const items: ItemAmount[] = [
      { id: 1102, num: level },
      { id: GOLD, num: 50_000 * level },
      { id: 1022, num: level },
    ];
    return { level, cost: 60 * (level - 1), drop: dropGroup(items) };
  });

export default feature({
  routes: {
    'game.currencyHandler.vipReceive': takes({ id: int }, (player, { id }) => {
      const { vip, commonCountData } = player.data.userData;
      const taken = (commonCountData as { vipReceiveList: number[] }).vipReceiveList;
      // The table offers a pack under its level, so id - 1 finds the same pack only while byVip
      // counts from 0 and the slice leaves level 1 at index 0. An id outside the list gives
      // undefined and is refused.
      const { level, cost, drop } = packs[id - 1] ?? refuse(NOT_FOR_YOU);
      if (taken.includes(id) || vip < level) refuse(NOT_FOR_YOU);
      // Paying comes first: should spend throw, no items are given and the pack is not marked as
      // taken.
      player.spend([{ id: DIAMOND, num: cost }]);
      player.gain(itemsOf(drop));
      player.changeUser({ commonCountData: { vipReceiveList: [...taken, id] } });
    }),
  },

  tables: {
    vip: byVip((id) => {
      // At level 3, right is [4, 3, 15, 1, 22, 1500]; client_right adds a 1 where a right starts
      // at this very level: [4, 3, 0, 15, 1, 1, 22, 1500, 0].
      const held = RIGHTS.filter(([, since]) => id >= since);
      return {
        id,
        pay: vipExpOf(id),
        right: held.flatMap(([right, , value]) => [right, value(id)]),
        client_right: held.flatMap(([right, since, value]) => [right, value(id), since === id ? 1 : 0]),
      };
    }),
    vipRight: RIGHTS.map(([id]) => ({ id, pay: `vip_right_${id}` })),
    vipPack: packs.map(({ level, cost, drop }) => ({
      id: level,
      limit_vip: level,
      cost: [{ id: DIAMOND, num: cost }],
      // A getter, so priceInShops runs when the price is read and not while this module loads.
      get origin_price() {
        return [{ id: DIAMOND, num: priceInShops(itemsOf(drop)) }];
      },
      drop,
    })),
  },

  texts: {
    ...Object.fromEntries(RIGHTS.map(([id, , , cn, en]) => [`vip_right_${id}`, [cn, en] as const])),
    '13_vip_5': ['VIP {0}', 'VIP {0}'],
    '5_vipUpgrade1': ['恭喜升至 VIP {0}', 'You have reached VIP {0}'],
    '2_10023': ['VIP {0} 可购买', 'Needs VIP {0}'],
    '2_10024': ['当前 VIP {0}', 'You have VIP {0}'],
  },

  codes: { [NOT_FOR_YOU]: ['无法购买该礼包', 'You cannot buy this pack'] },
});
