/** Background tracks: ids of the table `game_sound`, whose column `audio` names the file. */
export enum BGMType {
  bgm_begin = 1,
  bgm_loading,
  bgm_home,
  bgm_challenge,
  bgm_arena,
  bgm_hero,
  bgm_adventure,
  bgm_battle_ready,
  bgm_battlePve,
  bgm_battlePvp,
}

/** Sound effects and jingles: ids of the table `game_sound`. */
export enum musicType {
  btn_main = 101,
  btn_other,
  btn_return,
  btn_title,
  btn_colse,
  btn_submenu,
  mission_rewardget,
  battle_btn_challenge,
  battle_btn_hero,
  battle_btn_strategy,
  battle_btn_begin,
  battle_victiory,
  battle_defeat,
  battle_item_reward,
  battle_exp_up,
  battle_star_reward,
  battle_skill_big,
  ui_box_open,
  ui_item_reward,
  battle_start,
  battle_hero_sprint,
  ui_idle_bird,
  ui_idle_reward,
  ui_idle_mon_reward,
  ui_idle_hero_atk,
  bgm_recruit_front_1,
  bgm_recruit_front_10,
  bgm_recruit_sr,
  ui_recruit_balance_1,
  ui_recruit_balance_10,
  ui_hero_lvup,
  ui_hero_star_up,
  ui_relics_star_up,
  ui_talisman_compound_success,
  ui_talisman_compound_fail,
}

/** A unit's voice lines, addressed as unit id + "/" + kind. */
export enum heroVoiceType {
  hero_default = 'hero_default',
  // biome-ignore lint/suspicious/noDuplicateEnumValues: promoted units speak their default line
  hero_promote = 'hero_default',
  hero_team = 'hero_team',
  hero_touch = 'hero_touch',
  hero_victory = 'hero_victory',
}

export enum SoundsType {
  MainScene = 'mainscene',
}
