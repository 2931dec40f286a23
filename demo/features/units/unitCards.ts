import { BURNS, skillTables } from '../../battle/skills';
import { feature } from '../../feature';

/*
 * What stands on the cards of units and of their skills.
 */

export default feature({
  tables: {
    skill_desc_affix: [
      ...[1, 2, 3].map((id) => ({ id, affix_name: `skillAffix_${id}`, affix_desc: `skillAffix_${id}_text` })),
      // What battles do to units.
      ...skillTables.skillBuff.map(({ bufftype, desc }) => ({
        id: bufftype,
        affix_name: skillTables.skillBuffType.find(({ id }) => id === bufftype)!.name,
        affix_desc: desc,
      })),
    ],
  },

  texts: {
    '2_10048': ['主动技能', 'Active skill'],
    '2_10049': ['被动技能', 'Passive skill'],
    '1_hero_skill_2': ['机体达到 {0} 级后解锁', 'Opens when the unit reaches level {0}'],
    '2_10092': ['机体升至 {0} 星后才能继续升级。', 'The unit needs {0} stars to gain more levels.'],
    '2_10093': [
      '共享等级达到 {0} 级后才能继续升级。',
      'The shared level must reach {0} before units gain more levels.',
    ],
    skillAffix_1: ['护盾', 'Shield'],
    skillAffix_1_text: [
      '吸收伤害，直到<color=#ffd27a>耗尽</color>或战斗结束。',
      'Takes damage until it is <color=#ffd27a>used up</color> or the battle ends.',
    ],
    skillAffix_2: ['灼烧', 'Burning'],
    skillAffix_2_text: [
      `每回合结束时受到一次伤害，持续 <color=#ffd27a>${BURNS.lasts}</color> 回合，不可叠加。`,
      `Takes damage at the end of each of the next <color=#ffd27a>${BURNS.lasts}</color> rounds; a unit burns only once at a time.`,
    ],
    skillAffix_3: ['追击', 'Pursuit'],
    skillAffix_3_text: ['立即以同样的威力再次攻击。', 'Attacks once more at once, as hard as before.'],

    '1_hero_rarity_1': ['普通级机体', 'Common units'],
    '1_hero_rarity_2': ['精良级机体', 'Fine units'],
    '1_hero_rarity_3': ['稀有级机体', 'Rare units'],
    '1_hero_rarity_4': ['史诗级机体', 'Epic units'],
    '1_hero_rarity_5': ['传说级机体', 'Legendary units'],
    '1_hero_rarity_6': ['神话级机体', 'Mythic units'],
  },
});
