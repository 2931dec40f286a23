/*
 * Promotes the captain step by step and lets the player change outfits, both of which can make the
 * carrier stronger. One route pays for and raises userStep, the other sets skinId. The callback
 * given to addsToShip reads these two fields and the player's level back, so the routes save no
 * attributes themselves. The lists of steps, outfits and skills also feed the published tables and
 * the texts, which have to stay in line with what the routes charge and accept.
 */
import { sumAttr } from '@/units/data/attributes';
import { int, takes } from '../../args';
import { addsToShip } from '../../battle/ship';
import { feature, refuse } from '../../feature';
import { GOLD, type ItemAmount } from '../../player';
import { LEVELS_PER_TECH } from './carrier';

/*
 * The captain of the ship: the steps of the career and the skins.
 */

declare module '../../player' {
  interface UserData {
    /**
     * Counts from 1, so the title of a step is STEPS[userStep - 1].
     */
    userStep: number;
    playerSkinData: {
      skinId?: number;
      /**
       * Ids of outfits, not of the items that unlock them. A missing list counts as empty.
       */
      unlockList?: number[];
      heroSkinList: number[];
      buyMap?: Record<string, number>;
    };
  }
}

const TOP_STEP = 1602;
const LOCKED_SKIN = 1603;
const MERIT = 5;

/**
 * The position gives the step. A row put in the middle would rename steps that players already
 * hold, while one added at the end raises the top.
 */
const STEPS = [
  ['见习舰长', 'Cadet captain'],
  ['少尉舰长', 'Ensign'],
  ['中尉舰长', 'Lieutenant'],
  ['上尉舰长', 'Senior lieutenant'],
  ['少校舰长', 'Squadron leader'],
  ['中校舰长', 'Wing commander'],
  ['上校舰长', 'Group captain'],
  ['大校舰长', 'Fleet captain'],
  ['准将', 'Commodore'],
  ['少将', 'Rear admiral'],
  ['中将', 'Vice admiral'],
  ['上将', 'Admiral'],
  ['舰队上将', 'Fleet admiral'],
  ['星区元帅', 'Sector marshal'],
  ['银河元帅', 'Galactic marshal'],
] as const;

/** Where the others come from. */
const SOLD = ['充值页的皮肤商店有售。', 'Sold under Top up, Skins.'] as const;
/**
 * A 0 for the item marks an outfit that is free to wear, and a 0 for the skill one that adds
 * nothing. Any other skill id needs its row in SKILLS.
 */
const SKINS = [
  // id, the item that unlocks it, passive skill, names, texts
  [1, 0, 0, '标准军服', 'Service dress', '星港舰队的制式军服。', 'The fleet’s own.'],
  [2, 0, 0, '银翼军服', 'Silver wing', '庆典时穿着的礼服。', 'Worn on parade.'],
  [3, 1102, 9301, '深红指挥官', 'Crimson command', ...SOLD],
  [4, 1102, 9302, '极夜行者', 'Polar night', ...SOLD],
  [5, 1103, 9303, '霜白之誓', 'Oath of frost', ...SOLD],
  [6, 1103, 9304, '日冕', 'Corona', ...SOLD],
] as const;

/** Those of the sample player. */
export const OUTFITS: number[] = [3, 4];

/**
 * The texts repeat the numbers of the second column by hand, so both have to change together.
 */
const SKILLS = [
  [9301, { atk: 600 }, '猛攻号令', 'Call to arms', '母舰攻击 +600', 'Carrier attack +600'],
  [9302, { hp_max: 9000 }, '暗夜护甲', 'Night plating', '母舰生命 +9000', 'Carrier hull +9000'],
  [9303, { speed: 12 }, '疾霜', 'Quick frost', '母舰速度 +12', 'Carrier speed +12'],
  [9304, { atk: 900, hp_max: 12000 }, '日冕之力', 'Solar force', '攻击 +900，生命 +12000', 'Attack +900, hull +12000'],
] as const;

/** What a promotion brings. */
const rewardAt = (step: number): ItemAmount[] => [
  { id: GOLD, num: 20_000 * step },
  { id: 2019, num: 2 + step },
];

/** What the captain's steps and levels add to the ship. */
const atStep = (step: number) => ({
  hp_max: 480 * (step - 1),
  atk: 32 * (step - 1),
  def: 8 * (step - 1),
  speed: step - 1,
});
const atLevel = (level: number) => ({ hp_max: 24 * (level - 1), atk: 2 * (level - 1) });
/** So does the skill of the outfit that the captain wears. */
const wornSkill = (skin = 0) => SKILLS.find(([id]) => id === SKINS.find(([one]) => one === skin)?.[2])?.[1] ?? {};
// At step 3, level 10 and outfit 3 the attack grows by 64 + 18 + 600 = 682 and the hull by 960 +
// 216 = 1176. Outfit 1 has skill 0, which finds no row and so adds an empty object.
addsToShip(({ data: { userData } }) =>
  sumAttr([atStep(userData.userStep), atLevel(userData.level), wornSkill(userData.playerSkinData.skinId)]),
);

export default feature({
  begin: () => ({ userData: { playerSkinData: { skinId: 1 } } }),
  sample: () => ({ userData: { playerSkinData: { skinId: 3, unlockList: OUTFITS } } }),

  routes: {
    'game.currencyHandler.upStep'(player) {
      const { userStep } = player.data.userData;
      if (userStep >= STEPS.length) refuse(TOP_STEP);
      // Has to equal the cost in player_upgrade, whose row for a step holds the price of leaving
      // it. Going from step 4 to 5 takes 1200 and then brings the reward of step 5: 100,000 gold
      // and 7 of item 2019.
      player.spend([{ id: MERIT, num: 300 * userStep }]);
      player.changeUser({ userStep: userStep + 1 });
      player.gain(rewardAt(userStep + 1));
    },

    'game.userHandler.setPlayerSkin': takes({ skinId: int }, (player, { skinId }) => {
      const skin = SKINS.find(([id]) => id === skinId) ?? refuse(LOCKED_SKIN);
      const { unlockList = [] } = player.data.userData.playerSkinData;
      // An outfit with item 0 passes without a look at the list.
      if (skin[1] && !unlockList.includes(skinId)) refuse(LOCKED_SKIN);
      player.changeUser({ playerSkinData: { skinId } });
    }),
  },

  tables: {
    player_upgrade: STEPS.map((_, i) => {
      // The floors grow as 9/13 of the step, rounded up: step 1 gives 1, step 7 gives ceil(4.85) =
      // 5 and step 13 gives 9. Steps 14 and 15 get 0.
      const step = i + 1;
      return {
        step,
        icon: String(step),
        title: `captain_step${step}`,
        limit_lv: 5 * step,
        cost: [{ id: MERIT, num: 300 * step }],
        attr: atStep(step),
        ship_skill_storey: step > 13 ? 0 : Math.min(9, Math.ceil((step * 9) / 13)),
        reward: rewardAt(step),
      };
    }),
    player_lv: Array.from({ length: 120 }, (_, i) => ({ lv: i + 1, attr: atLevel(i + 1) })),
    player_skin: SKINS.map(([id, item, p_skill]) => ({
      id,
      item,
      p_skill,
      ship_id: 0,
      name: `captain_skin${id}`,
      desc: `captain_skin${id}_desc`,
      skill_name: `captain_skill${p_skill}`,
      skill_desc: `captain_skill${p_skill}_desc`,
    })),
    skillPassive: SKILLS.map(([id, value]) => ({ id, value })),
  },

  texts: {
    captain_tips: [
      `训练母舰可提升母舰属性，每${LEVELS_PER_TECH}级还可多激活一项科技；晋升舰长可开放更高层的科技技能。`,
      `Training makes the carrier stronger, and every ${LEVELS_PER_TECH} levels allow one more tech. Promotions open higher floors of its skills.`,
    ],
    '1_carrier_10031': ['舰长说明', 'About the captain'],
    '1_carrier_10051': ['母舰技能已开放至第 {0} 层', 'Floors up to {0} of the carrier skills are open'],
    '6_carrier_10016': ['训练成功', 'Training done'],
    '5_captainSkin4': ['全部母舰', 'All carriers'],
    ...Object.fromEntries(STEPS.map((title, i) => [`captain_step${i + 1}`, title])),
    ...Object.fromEntries(
      SKINS.flatMap(([id, , , cn, en, cnText, enText]) => [
        [`captain_skin${id}`, [cn, en]],
        [`captain_skin${id}_desc`, [cnText, enText]],
      ]),
    ),
    ...Object.fromEntries(
      SKILLS.flatMap(([id, , cn, en, cnText, enText]) => [
        [`captain_skill${id}`, [cn, en]],
        [`captain_skill${id}_desc`, [cnText, enText]],
      ]),
    ),
  },

  codes: {
    [TOP_STEP]: ['已达到最高军衔', 'The highest rank is reached'],
    [LOCKED_SKIN]: ['该形象尚未解锁', 'This outfit is not unlocked'],
  },
});
