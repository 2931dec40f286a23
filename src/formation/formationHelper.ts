import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { asPlain } from '@/core/markup';
import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/units/data/heroData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { battleDataHelper } from '@/player/battleDataHelper';
import { UnlockManager } from '@/player/UnlockManager';
import { rentHeroData, type TryHero } from '@/units/data/rentHeroData';
import type { EmbattleHeroInfo } from './EmbattleHeroInfo';
import { ownedHeroes, tryHeroes } from './offeredHeroes';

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

/** Other line-ups that players set up outside of battles. */
const STANDING: { [scene in BATTLE_SCENE]?: string } = {
  [S.MAIN]: 'Arraying_04',
  [S.PVP_ING]: 'Arraying_10',
  [S.PVP_ELITE]: 'Arraying_11',
};

/** What opens the main line's queues after the first. */
const QUEUE_UNLOCKS = [140, 141];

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

/** Queues of one line-up, and where the server shall copy them to. Queues count from 0. */
export interface LineUpCopy {
  srcScene: BATTLE_SCENE;
  srcMode: BATTLE_MODE;
  srcIndexArr: number[];
  descArr: { descScene: BATTLE_SCENE; descMode: BATTLE_MODE; descIndexArr: number[] }[];
}

type Then = (reply: RouteResponse) => void;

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

  /** The name of any standing line-up, to be put into a rich text. */
  static getNameMarkup(scene: BATTLE_SCENE): string {
    const { constName, defaultI18nName } = formationHelper.getConstSceneName(scene);
    return asPlain(constName) || `<LAN>${defaultI18nName || formationHelper.getSceneName(scene)}</LAN>`;
  }

  /** Whether presets can be used for a line-up of the scene. */
  static isUseEmbattle(scene: BATTLE_SCENE): boolean {
    return !WITHOUT_PRESETS.has(scene);
  }

  /** The text key of the other standing line-ups; empty for those without a name. */
  static getSceneName(scene: BATTLE_SCENE): string {
    return STANDING[scene] ?? '';
  }

  /** Whether a preset before this one is still empty: they are filled in their order. */
  static isNullMinConstScene(scene: BATTLE_SCENE): boolean {
    const presets = formationHelper.getConstScene();
    const isEmpty = (preset: BATTLE_SCENE) =>
      battleDataHelper.getBattleData({ mode: BATTLE_MODE.ATTACK, scene: preset }).length === 0;
    return presets.slice(0, Math.max(0, presets.indexOf(scene))).some(isEmpty);
  }

  /** The name reaches the player's record before the reply does. */
  static setBattleName(
    data: { scene: BATTLE_SCENE; mode: BATTLE_MODE; name: string },
    onDone?: Then,
    onFail?: Then,
  ): void {
    askOr('game.currencyHandler.setBattleName', data, onDone, onFail);
  }

  static copyBattleData(data: LineUpCopy, onDone?: Then, onFail?: Then): void {
    askOr('game.currencyHandler.copyBattleData', data, onDone, onFail);
  }

  /** Who can be placed in the scene's line-up. */
  static getEnableUseHeroList(scene: BATTLE_SCENE): EmbattleHeroInfo[] {
    return [...ownedHeroes(), ...tryHeroes(scene)];
  }

  /** How many queues the line-up has. */
  static getOpenQueueTotal(scene: BATTLE_SCENE): number {
    if (scene !== S.MAIN) return 1;
    return QUEUE_UNLOCKS.findLastIndex((id) => UnlockManager.getInstance().isUnlockByCfgId(id)) + 2;
  }

  /** Whether the main line has the queue, counted from 0; if not, the player is told what is missing. */
  static isQueueOpenOrTip(index: number): boolean {
    const isOpen = index < formationHelper.getOpenQueueTotal(S.MAIN);
    if (!isOpen) UnlockManager.getInstance().showUnlockTips(QUEUE_UNLOCKS[index - 1]);
    return isOpen;
  }

  /** Null for units that are gone, or that may not (or no longer) be tried in the scene. */
  static getHeroDataByIdAlias(idAlias: string, scene: BATTLE_SCENE): HeroRecord | null {
    const unit = Invoke.heroData.getDataByIdAlias(idAlias);
    if (!unit || !isTry(unit)) return unit;
    const isAllowed =
      rentHeroData.isEnableBattleScene(scene) &&
      !rentHeroData.isOver(unit) &&
      !rentHeroData.isLimitBattleCount(idAlias, scene);
    return isAllowed ? unit : null;
  }
}

const isTry = (unit: HeroRecord | TryHero): unit is TryHero => 'c_isTry' in unit;
