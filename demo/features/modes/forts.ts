import { BATTLE_SCENE } from '@/battle/BattleGNS';
import { int, takes } from '../../args';
import { npcGroup } from '../../battle/monsters';
import { feature, type Row, refuse } from '../../feature';
import { DIAMOND, GOLD } from '../../player';

/*
 * The forts: floors of some waves each, and the skills that help on the way.
 */

const NOT_OFFERED = 26_001;
const FLOORS = 12;
const WAVES = 5;

/** Of one form, the ids of its waves from `first` on. */
const wavesFrom = (first: number): Row[] =>
  Array.from({ length: FLOORS * WAVES }, (_, i) => {
    const [floor, wave] = [Math.floor(i / WAVES) + 1, (i % WAVES) + 1];
    const isLast = wave === WAVES;
    return {
      fb_id: first + i,
      type: 1,
      floor,
      wave,
      des: '',
      pass_item: isLast ? [{ id: DIAMOND, num: 20 + 5 * floor }] : wave === 3 ? [{ id: GOLD, num: 2_000 * floor }] : [],
      recommend_power: 9_000 * floor,
      unit_id: npcGroup(10 * floor + wave, isLast ? 2 : 0),
      show_skill: wave === 2 ? 1 : 0,
      mapid: '',
      player_lev: 10 + 6 * floor,
    };
  });

const SKILLS = [
  [1, 2, '能量护盾', 'Energy shield', '每波开始时获得护盾', 'A shield at the start of each wave'],
  [2, 3, '火力强化', 'More fire', '攻击提高10%', 'Attack +10%'],
  [3, 4, '紧急维修', 'Repairs', '每波结束后恢复20%生命', 'Heals 20% after each wave'],
  [4, 5, '过载核心', 'Overload', '能量恢复加快', 'Energy comes back faster'],
] as const;

const keyOf = (scene: number): 'pveFortData' | 'pveFortSoloData' =>
  scene === BATTLE_SCENE.PVE_FORT ? 'pveFortData' : 'pveFortSoloData';

export default feature({
  sample: () => ({
    userData: {
      pveFortData: { progressMap: { 1: { lastFinishFbId: 112 } }, rewardMap: { 103: 1, 105: 1 }, skillMap: {} },
      pveFortSoloData: {
        ...{ finishFbId: 1007, lastFinishFbId: 1007, lastUnfinishFbId: 1008, rewardMap: { 1001: 1, 1005: 1 } },
        ...{ skillMap: { 1: { skillId: 2 } }, offers: [1, 3, 4] },
      },
    },
  }),
  begin: () => ({
    userData: {
      pveFortData: { progressMap: {}, rewardMap: {}, skillMap: {} },
      pveFortSoloData: {
        finishFbId: 0,
        lastFinishFbId: 0,
        lastUnfinishFbId: 0,
        rewardMap: {},
        skillMap: {},
        offers: [],
      },
    },
  }),

  routes: {
    'game.fortHandler.selectSkill': takes({ scene: int, skillId: int }, (player, { scene, skillId }) => {
      const key = keyOf(scene);
      const run = player.data.userData[key] as { offers?: number[]; skillMap?: object };
      if (!run.offers?.includes(skillId)) refuse(NOT_OFFERED);
      const place = Object.keys(run.skillMap ?? {}).length + 1;
      player.changeUser({ [key]: { offers: [], skillMap: { [place]: { skillId } } } });
    }),
  },

  tables: {
    fb_fort_floor: wavesFrom(101),
    fb_fort_floor_solo: wavesFrom(1001),
    fb_fort_type: [1, 2, 3, 4].map((type) => ({ type, max_floor: [FLOORS], name: `fort_kind_${type}` })),
    fb_fort_config: [
      { name: 'wave_num', value: [WAVES] },
      { name: 'wave_solo_num', value: [WAVES] },
      { name: 'single_count', value: [3] },
    ],
    fb_fort_skill: SKILLS.map(([skill_id, quality]) => ({
      ...{ skill_id, quality, icon: `fort_${skill_id}` },
      ...{ name: `fort_skill_${skill_id}`, desc: `fort_skillDesc_${skill_id}` },
    })),
    fb_fort_rank: [1, 2, 3, 4].flatMap((type) =>
      [
        [1, 1],
        [2, 2],
        [3, 3],
        [4, 20],
        [21, 0],
      ].map(([min_rank, max_rank], i) => ({
        ...{ type, min_rank: min_rank!, max_rank: max_rank! },
        daily_items: [{ id: DIAMOND, num: 300 - 50 * i + 10 * type }],
      })),
    ),
  },

  texts: {
    ...Object.fromEntries(
      SKILLS.flatMap(([id, , cn, en, text, textEn]) => [
        [`fort_skill_${id}`, [cn, en] as const],
        [`fort_skillDesc_${id}`, [text, textEn] as const],
      ]),
    ),
    fort_kind_1: ['空间要塞', 'Space fort'],
    fort_kind_2: ['火山要塞', 'Volcano fort'],
    fort_kind_3: ['冰原要塞', 'Ice fort'],
    fort_kind_4: ['深海要塞', 'Deep-sea fort'],
    '5_pveFASelectSkill_1': ['选择支援技能', 'Choose a supply skill'],
    '5_pveFASelectSkill_2': ['选择', 'Choose'],
    '5_pveFASelectSkill_4': ['已获得的支援技能', 'Your supply skills'],
    '5_pveFASelectSkill_5': ['返回', 'Back'],
    '4_wish103': ['第{0}波', 'Wave {0}'],
    '3_rankTitle17': ['第{0}层', 'Floor {0}'],
    '3_rankTitle18': ['需要等级{0}（当前{1}）', 'Takes level {0} (yours is {1})'],
    '3_rankTitle19': ['奖励已领取', 'Reward taken'],
    '3_rankTitle20': ['挑战中', 'Under attack'],
  },

  codes: { [NOT_OFFERED]: ['这个技能无法选择', 'This skill can’t be chosen'] },
});
