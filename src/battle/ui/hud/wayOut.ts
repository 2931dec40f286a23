import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { AppConst } from '@/core/AppConst';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import type { TextParams } from '@/core/i18nLabel';
import { Invoke } from '@/core/services';
import { UnlockManager } from '@/player/UnlockManager';

// How players may get out of a battle before its end.

const S = BATTLE_SCENE;
const FORTS: readonly BATTLE_SCENE[] = [S.PVE_FORT, S.PVE_SOLO_FORT];
const TRIALS: readonly BATTLE_SCENE[] = [S.HERO_SKIN_TEST, S.HERO_TEST, S.FRIEND_BATTLE];
const QUITTABLE: readonly BATTLE_SCENE[] = [
  ...FORTS,
  S.MAIN,
  S.WIZARDTRIAL_BATTLE,
  S.PVE_VIR,
  S.STORY,
  S.SPECIAL_TRAINING,
  S.SIMULATE_ARENA,
];
/** They are watched to their end. */
const WATCHED: readonly BATTLE_SCENE[] = [
  ...FORTS,
  S.MAIN,
  S.ACTIVITY_ASSISTANCE,
  S.PVE_FORTRESS,
  S.WIZARDTRIAL_BATTLE,
  S.TREASUREHALL_REAL,
  S.TREASUREHALL_UNREAL,
  S.MEMORYCORRIDOR,
  S.BOSSCAMPAIGN,
];

/** What it takes to skip a battle, and what others are told. */
interface SkipRule {
  level?: number;
  vip?: number;
  refusal: readonly [key: string, params?: TextParams];
}
const EXPERIENCED: SkipRule = { level: 55, refusal: ['5_skip14'] };
const SKIP_RULES: { [scene in BATTLE_SCENE]?: SkipRule } = {
  [S.PVP_QUALIFYING]: EXPERIENCED,
  [S.PVE_RIFT]: EXPERIENCED,
  [S.PVE_PLANE]: { level: 30, refusal: ['5_skip13'] },
  [S.PVE_ANNI]: { vip: 3, refusal: ['5_skip2', ['3']] },
};

const LEAVE_UNLOCK = 145;
const QUIT_UNLOCK = 172;

const isUnlocked = (id: number): boolean => UnlockManager.getInstance().isUnlockByCfgId(id);
const sceneNow = (): BATTLE_SCENE => BattleInfoMgr.getCurBattleScene() ?? S.TEST;

export const isFort = (): boolean => FORTS.includes(sceneNow());

/** A battle that was left can be taken up again. The main line lets nobody go before its first stage is done. */
export function canLeave(): boolean {
  if (!isUnlocked(LEAVE_UNLOCK)) return false;
  if (sceneNow() === S.MAIN) return Invoke.MainLineManager.GetFinishChapterLev()[0] > 0;
  return !BattleStateMgr.isPlayVideo() && !TRIALS.includes(sceneNow());
}

export const canQuit = (): boolean =>
  !BattleStateMgr.isPlayVideo() && QUITTABLE.includes(sceneNow()) && isUnlocked(QUIT_UNLOCK);

/** Testers skip what players have to watch, but for battles that go on wave after wave. */
const isTesting = (): boolean =>
  AppConst.isWebTest() &&
  Boolean(AppConst.getUrlParamValue('pvpDebug')) &&
  ![...FORTS, S.ACTIVITY_ASSISTANCE].includes(sceneNow());

export const offersSkip = (): boolean => BattleStateMgr.isPlayVideo() || !WATCHED.includes(sceneNow()) || isTesting();

/** Why the player can't skip the battle yet; nothing if that is possible. */
export function skipRefusal(): SkipRule['refusal'] | null {
  const rule = SKIP_RULES[sceneNow()];
  if (!rule || BattleStateMgr.isPlayVideo() || isTesting()) return null;
  const { level = 0, vip = 0 } = Invoke.userData.getUserInfo();
  return level >= (rule.level ?? 0) && vip >= (rule.vip ?? 0) ? null : rule.refusal;
}
