import { int, takes, text } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { npcGroup } from '../../battle/monsters';
import { feature, refuse } from '../../feature';

/*
 * Other looks of units; some of them make stronger.
 */

const NOT_OWNED = 10_134;

const SKINS = [
  // unit, its skins; names
  [23401, 1, '极夜猎手', 'Polar Hunter', { atk_per: 200 }],
  [23401, 2, '赤月', 'Red Moon', { atk_per: 300 }],
  [20405, 1, '晨曦', 'First Light', { hp_max_per: 200 }],
  [21401, 1, '白狼王', 'White Wolf', { def_per: 200 }],
] as const;
const idOf = (unit: number, place: number): number => unit * 10 + place;
addsInFights('heroAttr', ({ skin }) => SKINS.find(([unit, place]) => idOf(unit, place) === skin)?.[4] ?? {});

/** Those of the sample player. */
export const OWNED = [idOf(23401, 1), idOf(20405, 1)];

export default feature({
  sample: () => ({ userData: { playerSkinData: { heroSkinList: OWNED } } }),

  routes: {
    'game.heroHandler.setHeroSkin': takes({ heroIdAlias: text, skinId: int }, (player, { heroIdAlias, skinId }) => {
      const { bagData, userData } = player.data;
      const isOwned = !skinId || userData.playerSkinData.heroSkinList.includes(skinId);
      if (!bagData.heroMap[heroIdAlias] || !isOwned) refuse(NOT_OWNED);
      player.changeBag({ heroMap: { [heroIdAlias]: { skin: skinId } } });
    }),
  },

  codes: { [NOT_OWNED]: ['尚未拥有该皮肤', 'You do not have this skin yet'] },

  tables: {
    hero_skin: SKINS.map(([unit, place, , , attr]) => {
      const id = idOf(unit, place);
      return { id, hero_id: unit, name: `varkonSkin_${id}`, skin: id, attr: { ...attr }, monster: npcGroup(40, 1) };
    }),
  },

  texts: {
    ...Object.fromEntries(SKINS.map(([unit, place, cn, en]) => [`varkonSkin_${idOf(unit, place)}`, [cn, en]])),
    '6_varkons_10015': ['默认', 'Its own'],
    '6_varkons_10016': ['已穿戴该皮肤', 'The unit wears it already'],
    '6_varkons_10017': ['换装成功', 'The unit has a new look'],
  },
});
