import { countBy, round, sumBy } from 'es-toolkit';
import '@/bag/BagManager';
import { Invoke } from '@/core/services';
import { reportPossessions } from '@/player/analytics/TASDKManager';

const STAR_12 = 12;
const WATCHED_ITEMS = [10023, 10002, 51041, 51008, 10020, 10021, 10299, 10019, 10014];

// What the analytics want to know, by event.
reportPossessions({
  /** The strongest units of the two rarest races. */
  daily_user_race45_hero() {
    const units = Invoke.heroData.getDatas(true).filter(({ race }) => race === 4 || race === 5);
    const withStar = (star: number): number => units.filter((unit) => unit.star === star).length;
    const highest = new Map<number, number>();
    for (const { id, star } of units) highest.set(id, Math.max(star, highest.get(id) ?? 0));
    return {
      race45Star14Count: withStar(14),
      race45Star15Count: withStar(15),
      race45Star16Count: withStar(16),
      heroMaxStarArr: [...highest].map(([id, star]) => ({ id, star })),
    };
  },

  daily_user_equip() {
    const isStar12 = (id: number): boolean => Invoke.Config.getRowAttr('itemEquip', 'id', id, 'star', true) === STAR_12;
    const pieces = Invoke.equipData.getDatas(true).filter(({ id }) => isStar12(id));
    if (!pieces.length) return null;
    const strong = sumBy(pieces, (piece) => piece.strong ?? 0);
    return {
      star12Count: pieces.length,
      star12IdCountArr: countIds(pieces),
      star12StrongSum: strong,
      star12AverageStrong: round(strong / pieces.length, 2),
      star12Strong12Count: pieces.filter((piece) => piece.strong === 12).length,
    };
  },

  daily_user_chip: () => listed('idCountArr', countIds(Invoke.chipData.getDatas(true))),

  daily_user_reinforce() {
    const robots = Object.values(Invoke.bagData.getBagData().reinforceMap ?? {});
    return listed(
      'infoArr',
      robots.map(({ reinforceId, level, star }) => ({ reinforceId, level, star })),
    );
  },

  daily_user_pilot: () =>
    listed(
      'daily_pilot_arr',
      Invoke.pilotData.getDatas(true).map(({ id, level, star }) => ({ id, level, star })),
    ),

  daily_user_hero_skin() {
    const { heroSkinList = [] } = Invoke.userData.getUserInfo().playerSkinData ?? {};
    return listed(
      'daily_hero_skin_arr',
      heroSkinList.map((id) => ({ id })),
    );
  },

  daily_user_item: () => ({
    daily_item_arr: WATCHED_ITEMS.map((id) => ({ id, count: Invoke.Bag.getPropertyCount(id) })),
  }),
});

const listed = (name: string, list: object[]) => (list.length ? { [name]: list } : null);

const countIds = (records: readonly { id: number }[]): { id: number; count: number }[] =>
  Object.entries(countBy(records, ({ id }) => id)).map(([id, count]) => ({ id: Number(id), count }));
