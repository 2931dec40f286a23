/** Attributes whose values are plain amounts. */
export enum ItemAttrConst {
  atk = 'atk',
  def = 'def',
  hp_max = 'hp_max',
  add_atk = 'add_atk',
  add_def = 'add_def',
  add_hp = 'add_hp',
  speed = 'speed',
  sacred_atk = 'sacred_atk',
  sacred_def = 'sacred_def',
}

/** Attributes whose values are rates: ten-thousandths in tables, fractions in the maps of units. */
export enum ItemAttrConstPer {
  crit = 'crit',
  crit_r = 'crit_r',
  crit_damage = 'crit_damage',
  crit_damage_r = 'crit_damage_r',
  hit_magic = 'hit_magic',
  hit_magic_r = 'hit_magic_r',
  atk_per = 'atk_per',
  def_per = 'def_per',
  hp_max_per = 'hp_max_per',
  speed_per = 'speed_per',
  cure = 'cure',
  be_cure = 'be_cure',
  damage = 'damage',
  damage_r = 'damage_r',
  l_damage = 'l_damage',
  l_damage_r = 'l_damage_r',
  pvp_damage = 'pvp_damage',
  pvp_damage_r = 'pvp_damage_r',
  job_damage = 'job_damage',
  job_damage_r = 'job_damage_r',
  skill_damage = 'skill_damage',
  skill_damage_r = 'skill_damage_r',
}
