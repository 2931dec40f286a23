/*
 * Sells more places for units and supplies the level limits by star and the texts of the screen
 * where units are developed. The one route takes nothing from the client: it works out the price
 * from the number of places the player has now, charges it and then adds the places.
 */
import { feature } from '../../feature';
import { DIAMOND } from '../../player';

/*
 * The screen on which the player develops units.
 */

/** A purchase brings so many places for units, and costs so much more than the last. */
export const [PLACES, STEP] = [5, 100];

/**
 * `hero_star_lv_limit` states the same limits that `levelCap` derives from the level rows, such as
 * 100 for 6 stars, 120 for 7 and 240 from 13 on. A change to one has to be made in the other too.
 */
export default feature({
  routes: {
    'game.heroHandler.addHeroBag'(player) {
      // Read before the purchase, because both the price and the new number start from it.
      const { heroBagNum } = player.data.bagData;
      // With 100 places the price is (20 + 1) * 100 = 2100 diamonds, and the next purchase costs
      // 2200. Rounding down keeps the price a multiple of `STEP` even if the places are not a
      // multiple of 5.
      player.spend([{ id: DIAMOND, num: (Math.floor(heroBagNum / PLACES) + 1) * STEP }]);
      // Stores the new total, not the number added.
      player.changeBag({ heroBagNum: heroBagNum + PLACES });
    },
  },

  tables: {
    hero_star_lv_limit: Array.from({ length: 16 }, (_, i) => ({
      star_id: i + 1,
      lv_max: i < 6 ? 100 : Math.min(240, 100 + (i - 5) * 20),
    })),
  },

  texts: {
    '3_embattleHeroSelect1': ['全部阵营', 'All races'],
    '3_embattleHeroSelect2': ['全部职业', 'All classes'],
    equip_65: ['没有更好的装备可穿戴', 'There is no better equipment to wear'],
    chipunlockdesc1: ['机体达到40级且4星后开放', 'Opens at level 40 and 4 stars'],
    chipunlockdesc2: ['机体达到80级且6星后开放', 'Opens at level 80 and 6 stars'],
    '5_upStar_1': ['等级上限提升至 {0} 级', 'Levels up to {0}'],
    '5_upStar_2': [
      '指挥官达到 {1} 级后，{0} 星以上的机体才能升星',
      'Units with {0} or more stars need commander level {1} for the next one',
    ],
    '6_varkon_10108': ['{0}成长', '{0} growth'],
    '6_varkon_10013': ['自动选择', 'Choose for me'],
    '6_varkon_10033': ['升星', 'Raise'],
    '6_varkon_10035': ['所选的材料机体不足，是否前往招募？', 'Too few units are chosen for this. Recruit new ones?'],
    '6_varkon_10036': ['取消', 'Cancel'],
    '6_varkon_10037': ['前往招募', 'Recruit'],
    '6_varkons_10010': ['所选材料中包含稀有机体，确定要消耗吗？', 'A rare unit would be used up. Go on?'],
    '6_varkonupstar_10002': ['机体达到 {0} 级后才能升星', 'The unit needs level {0} for its next star'],
    '6_varkonupstar_10003': [
      '该机体正在积分赛防守阵容中，是否下阵？',
      'The unit defends you in the points race. Take it out of the line-up?',
    ],
    '6_varkonupstar_10004': ['该机体已锁定，是否解锁？', 'The unit is locked. Unlock it?'],
    '6_varkonupstar_10005': ['防守阵容至少需要保留一台机体', 'A defence must keep one unit at least'],
    '6_varkonupstar_10006': [
      '该机体正在排位防守阵容中，是否下阵？',
      'The unit defends your qualifying rank. Take it out?',
    ],
    '6_varkonupstar_10007': ['排位防守阵容至少需要保留一台机体', 'A qualifying defence must keep one unit at least'],
    '9_friendhelp_23': ['机体已借给好友，无法消耗', 'The unit is lent to friends'],
    '4_wish73': ['请先选择机体', 'Choose a unit first'],
    '4_wish114': ['所选机体已发生变化，请重新打开', 'These units have changed. Open the list anew'],
    '6_varkon_10018': ['Lv.{0}/{1}', 'Lv.{0}/{1}'],
    '6_pilot_10014': ['{0}', '{0}'],
    '1_hero_bag_1': ['花费星钻，增加 {0} 个机体位', 'Adds {0} places for units'],
    '2_10053': ['购买成功', 'Bought'],
    '2_10054': ['机库已达上限', 'The hangar cannot grow any further'],
    '2_10055': ['资源不足', 'You can’t afford this'],
    '7_varkon_3': ['该机体处于初始星级，无需重置', 'This unit still has the stars it began with'],
    '6_varkon_10022': ['该机体自身等级为1，无需重置', 'This unit’s own level is still 1'],
  },
});
