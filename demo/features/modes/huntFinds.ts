import { mapValues, sample, sampleSize, shuffle, sortBy } from 'es-toolkit';
import { HuntEventType as Event } from '@/modes/challenge/hunt/huntRecords';
import { HuntTreasureType as Effect } from '@/modes/challenge/hunt/huntTreasureHelper';
import { int, takes } from '../../args';
import { feature, refuse, table } from '../../feature';
import {
  COIN,
  changeHunt,
  finishEvent,
  huntOf,
  isGoodTrait,
  NOT_NOW,
  openEvent,
  priceFor,
  TRAITS,
  TREASURES,
} from '../../hunt';
import { DELETED } from '../../merge';
import type { Player } from '../../player';

/*
 * What is found on the maps of the hunt: treasures to choose from, and traders who sell traits.
 */

const TREASURES_OFFERED = 3;
const TRAITS_OFFERED = 5;
const RENEWALS = 3;
const RENEWAL_PRICE = { id: COIN, num: 60 } as const;
const RECOVERIES = 2;

const GOODS = TRAITS.filter(isGoodTrait).map(({ id, atk = 0, hp = 0 }) => {
  // Small ones serve all, large ones a single unit.
  return { id, price: { id: COIN, num: (atk + hp) / 5 }, isForAll: atk + hp <= 1_000 };
});

/** Those that the player lacks come first; what lasts is never offered twice. */
function treasuresFor(player: Player, map: number): number[] {
  const { treasureArr, mapData } = huntOf(player);
  const known = [...treasureArr, ...Object.values(mapData[map].selectTreasureMap).flat()];
  const offered = shuffle(TREASURES).filter(({ id, lasts }) => !lasts || !known.includes(id));
  return sortBy(offered, [({ id }) => (known.includes(id) ? 1 : 0)])
    .slice(0, TREASURES_OFFERED)
    .map(({ id }) => id);
}

function traitsFor(player: Player): Record<number, { heroId?: number }> {
  const units = Object.keys(huntOf(player).heroMap).map(Number);
  const offered = sampleSize(GOODS, TRAITS_OFFERED);
  return Object.fromEntries(
    offered.map(({ id, isForAll }) => [id, isForAll || units.length === 0 ? {} : { heroId: sample(units) }]),
  );
}

const changeMap = (player: Player, map: number, change: object): void =>
  changeHunt(player, { mapData: { [map]: change } });

const place = { mapId: int, eventIncId: int };

export default feature({
  routes: {
    'game.huntHandler.enterTreasure': takes(place, (player, { mapId, eventIncId }) => {
      openEvent(player, mapId, eventIncId, Event.Treasure);
      if (huntOf(player).mapData[mapId].selectTreasureMap[eventIncId]) return;
      changeMap(player, mapId, { selectTreasureMap: { [eventIncId]: treasuresFor(player, mapId) } });
    }),

    'game.huntHandler.selectTreasure': takes(
      { ...place, treasureId: int },
      (player, { mapId, eventIncId, treasureId }) => {
        openEvent(player, mapId, eventIncId, Event.Treasure);
        const { mapData, treasureArr } = huntOf(player);
        if (!mapData[mapId].selectTreasureMap[eventIncId]?.includes(treasureId)) refuse(NOT_NOW);
        changeHunt(player, { treasureArr: [...treasureArr, treasureId] });
        finishEvent(player, mapId, eventIncId);
      },
    ),

    'game.huntHandler.enterCharShop': takes(place, (player, { mapId, eventIncId }) => {
      openEvent(player, mapId, eventIncId, Event.Shop);
      if (huntOf(player).mapData[mapId].charMap[eventIncId]) return;
      changeMap(player, mapId, { charMap: { [eventIncId]: { shopRefreshNum: 0, charData: traitsFor(player) } } });
    }),

    'game.huntHandler.refreshCharShop': takes(place, (player, { mapId, eventIncId }) => {
      openEvent(player, mapId, eventIncId, Event.Shop);
      const shop = huntOf(player).mapData[mapId].charMap[eventIncId] ?? refuse(NOT_NOW);
      if (shop.shopRefreshNum >= RENEWALS) refuse(NOT_NOW);
      player.spend([RENEWAL_PRICE]);
      const charData = { ...mapValues(shop.charData, () => DELETED), ...traitsFor(player) };
      changeMap(player, mapId, { charMap: { [eventIncId]: { shopRefreshNum: shop.shopRefreshNum + 1, charData } } });
    }),

    'game.huntHandler.charShopBuy': takes({ ...place, charId: int }, (player, { mapId, eventIncId, charId }) => {
      openEvent(player, mapId, eventIncId, Event.Shop);
      const offer = huntOf(player).mapData[mapId].charMap[eventIncId]?.charData[charId];
      const good = GOODS.find(({ id }) => id === charId);
      if (typeof offer !== 'object' || !good) refuse(NOT_NOW);
      player.spend([priceFor(player, good.price, Effect.ShopCost)]);
      changeHunt(player, {
        buyBuffArr: [...huntOf(player).buyBuffArr, { charId, ...offer }],
        mapData: { [mapId]: { charMap: { [eventIncId]: { charData: { [charId]: 0 } } } } },
      });
    }),
  },

  tables: {
    fb_hunt_charshop: GOODS.map(({ id, price }) => ({ skill_passive_id: id, price: [price] })),
    fb_hunt_config: table(
      ['name', 'value'],
      [
        ['shop_refresh_num', [RENEWALS]],
        ['shop_refresh_price', [RENEWAL_PRICE]],
        ['hero_recovery_heronum', [RECOVERIES]],
      ],
    ),
  },

  texts: {
    '9_hunt_135': ['购买成功', 'Bought'],
  },
});
