import type { ItemIconOptions } from '@/bag/ItemIconOptions';
import { type BattleEndInfo, BattleSceneEndMgr } from '@/battle/BattleSceneEndMgr';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import type { Settlement } from '@/battle/battleModes';
import { type MapIdInfo, parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { copyJson } from '@/core/copyJson';
import { Invoke } from '@/core/services';
import { loadScene } from '@/engine';
import { ActivityHelper } from '@/timed/ActivityHelper';
import '@/bag/itemIconPrefab';
import { ResultScreen } from './ResultScreen';

const S = BATTLE_SCENE;

/** The activities to which nobody returns once they are over. */
const ACTIVITIES: { [scene in BATTLE_SCENE]?: keyof MapIdInfo } = {
  [S.ACTIVITY_BOSS]: 'activityBossInfo',
  [S.STORY]: 'activityStory',
  [S.SPECIAL_TRAINING]: 'activityStory',
  [S.SIMULATE_ARENA]: 'simulateInfo',
  [S.ACTIVITY_INFINITE]: 'activityInfinite',
  [S.ACTIVITY_ASSISTANCE]: 'activityAssistance',
  [S.ACTIVITY_TRIAL]: 'activityKillBoss',
};

/** The base of what shows a settled battle, and of the ways from there back into the game. */
export abstract class SettledScreen extends ResultScreen {
  protected battleEndInfo: BattleEndInfo | null = null;
  protected settlementInfo: Settlement = {};
  /** Nobody has seen the battle, which was settled at once. */
  protected isGameHideEnd = false;
  /** It had been left, and was taken up again. */
  protected isBackBattleing = false;

  setData(end: BattleEndInfo, settlement: Settlement, isGameHideEnd = false, isBackBattleing = false): void {
    this.battleEndInfo = end;
    this.settlementInfo = settlement ?? {};
    this.isGameHideEnd = isGameHideEnd;
    this.isBackBattleing = isBackBattleing;
    if (this.isStarted) this.updateUI();
  }

  protected get mapId(): string {
    return this.battleEndInfo?.mapId ?? '';
  }

  protected get place(): MapIdInfo {
    return parseMapId(this.mapId) ?? { battleScene: S.TEST, bPVE: false, bPVP: false };
  }

  protected get isMainLine(): boolean {
    return BattleStateMgr.isMainLineBattle(this.mapId);
  }

  /** Whoever hasn't seen the battle comes from its mode, and can return there as long as it is open. */
  protected get canGoBack(): boolean {
    const record = ACTIVITIES[this.place.battleScene];
    if (!this.isGameHideEnd || !record) return this.isGameHideEnd;
    const { activityId = 0 } = (this.place[record] as { activityId: number } | undefined) ?? {};
    return ActivityHelper.isValidTimeByActivityId(activityId);
  }

  protected showRewards(rewards: readonly ItemIconOptions[]): void {
    this.$ui._rewards.$ScrollViewE.initScrollview(rewards, 'itemIconPrefab');
  }

  // ---- Ways out

  protected tellMainLine(): void {
    BattleSceneEndMgr.tellMainLine(this.settlementInfo);
  }

  protected close(): void {
    if (this.node.isValid) this.node.destroy();
  }

  protected get isInMainScene(): boolean {
    return Invoke.getCurSceneName() === 'mainScene';
  }

  /** To the screen of the battle's mode. */
  protected returnToMode(): void {
    const settlementInfo = copyJson(this.settlementInfo);
    if (this.isInMainScene) {
      Invoke.Loader.nodeTopDestroyExcept([this.node]);
      BattleSceneEndMgr.battleEndBackGameType(this.mapId, settlementInfo, () => this.close());
    } else {
      BattleSceneEndMgr.setWaitMainSceneBackGameType({ mapId: this.mapId, settlementInfo });
      void loadScene('mainScene');
    }
  }

  _onBtnBackTouchEnd(): void {
    this.returnToMode();
  }
}
