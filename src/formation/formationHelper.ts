import { BATTLE_MODE, BATTLE_SCENE } from '@/battle/BattleGNS';
import { Invoke } from '@/core/services';

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The names that the player has given to presets, by scene, "_" and mode. */
    battleDataNameData: Record<string, string>;
  }
}

const S = BATTLE_SCENE;

/** The presets in their order, with the text keys of their usual names. */
const PRESETS = new Map<BATTLE_SCENE, string>([
  [S.FORMATION_1, 'Arraying_05'],
  [S.FORMATION_2, 'Arraying_06'],
  [S.FORMATION_3, 'Arraying_07'],
  [S.FORMATION_4, 'Arraying_08'],
  [S.FORMATION_5, 'Arraying_09'],
]);

/** Scenes whose line-ups follow rules of their own. */
const WITHOUT_PRESETS = new Set<BATTLE_SCENE>([
  S.PVE_VIR,
  S.PVE_TACTIC,
  S.PVE_FORT,
  S.PVE_SOLO_FORT,
  S.PVE_PLANE,
  S.SIMULATE_ARENA,
  S.ACTIVITY_ASSISTANCE,
  S.STORY,
  S.SPECIAL_TRAINING,
  S.TEST,
  S.STRATEGY,
  S.PVE_THUNDERSPACE,
  S.PVE_HUNT,
  ...PRESETS.keys(),
]);

/** The preset line-ups that a player keeps for later. Each is saved as the attack line-up of a scene of its own. */
export class formationHelper {
  static getConstScene(): BATTLE_SCENE[] {
    return [...PRESETS.keys()];
  }

  static isConstScene(scene: BATTLE_SCENE): boolean {
    return PRESETS.has(scene);
  }

  /** The player's own name for a preset, or the text key of its usual one; the other is empty. */
  static getConstSceneName(scene: BATTLE_SCENE): { constName: string; defaultI18nName: string } {
    const usual = PRESETS.get(scene) ?? '';
    const constName = usual && Invoke.userData.getUserInfo().battleDataNameData?.[`${scene}_${BATTLE_MODE.ATTACK}`];
    return constName ? { constName, defaultI18nName: '' } : { constName: '', defaultI18nName: usual };
  }

  /** Whether presets can be used for a line-up of the scene. */
  static isUseEmbattle(scene: BATTLE_SCENE): boolean {
    return !WITHOUT_PRESETS.has(scene);
  }
}
