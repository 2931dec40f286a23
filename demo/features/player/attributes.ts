import { feature } from '../../feature';

/** The names of the units' attributes, under their own keys. */
export const ATTRIBUTES = {
  hp_max: ['生命', 'Hull'],
  atk: ['攻击', 'Attack'],
  def: ['防御', 'Armour'],
  speed: ['速度', 'Speed'],
  add_hp: ['附加生命', 'Added hull'],
  add_atk: ['附加攻击', 'Added attack'],
  add_def: ['附加防御', 'Added armour'],
  sacred_atk: ['神圣攻击', 'Prime attack'],
  sacred_def: ['神圣防御', 'Prime armour'],
  hp_max_per: ['生命加成', 'Hull bonus'],
  atk_per: ['攻击加成', 'Attack bonus'],
  def_per: ['防御加成', 'Armour bonus'],
  speed_per: ['速度加成', 'Speed bonus'],
  crit: ['暴击率', 'Critical hits'],
  crit_r: ['抗暴率', 'Critical resistance'],
  crit_damage: ['暴击伤害', 'Critical damage'],
  crit_damage_r: ['暴伤减免', 'Critical protection'],
  hit_magic: ['效果命中', 'Effect accuracy'],
  hit_magic_r: ['效果抵抗', 'Effect resistance'],
  cure: ['治疗加成', 'Repairs given'],
  be_cure: ['受疗加成', 'Repairs received'],
  damage: ['伤害加成', 'Damage'],
  damage_r: ['伤害减免', 'Protection'],
  l_damage: ['最终伤害', 'Final damage'],
  l_damage_r: ['最终减伤', 'Final protection'],
  pvp_damage: ['对战伤害', 'PvP damage'],
  pvp_damage_r: ['对战减伤', 'PvP protection'],
  job_damage: ['职业克制', 'Class damage'],
  job_damage_r: ['职业抵抗', 'Class protection'],
  skill_damage: ['技能伤害', 'Skill damage'],
  skill_damage_r: ['技能减伤', 'Skill protection'],
} as const;

export default feature({ texts: ATTRIBUTES });
