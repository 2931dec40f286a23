import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_SCENE as Scene } from '@/core/BattleGNS';
import { DIAMOND, GOLD } from '@/core/currency';
import { component } from '@/engine';
import { getRedTypesByBattleScenes as redsOf } from '@/modes/sceneReds';
import '@/bag/itemNum';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openWanted } from '@/ui/screens/openScreen';

interface Entrance {
  path: string;
  unlockId: number;
  reds: readonly Red[];
  /** Leads back into an unfinished battle of the scene first. */
  scene?: Scene;
}

/** What the expedition leads to, by the buttons. */
export const EXPEDITION = {
  _btnPveTactic: {
    path: 'pveTactic/pveTactic',
    unlockId: 1110,
    reds: redsOf([Scene.PVE_TACTIC]),
    scene: Scene.PVE_TACTIC,
  },
  _btnCollect: { path: 'collect/collect', unlockId: 1113, reds: [Red.collectRed] },
  _btnCollectBuild: { path: 'collect/collectBuild/collectBuild', unlockId: 1114, reds: [Red.collectBuild] },
  _btnExpeditionTheme: { path: 'expeditionTheme/expeditionTheme', unlockId: 1115, reds: [Red.expeditionTheme] },
  _btnPvpPeak: {
    path: 'pvpPeak/pvpPeak',
    unlockId: 1116,
    reds: [Red.pvpPeakMatch, Red.pvpPeakReward, Red.pvpPeakChallengeReward],
    scene: Scene.PVP_PEAK,
  },
  _btnPvpDuel: { path: 'pvpDuel/pvpDuel', unlockId: 17, reds: [Red.pvpDuelInteract, Red.pvpDuelPalace] },
} satisfies Record<string, Entrance>;

/** The knight expedition, behind which the advanced modes lie. */
@component('knightExp')
export class knightExp extends FullScreen {
  start(): void {
    this.$ui._itemNumGold.$itemNum.setData({ id: GOLD });
    this.$ui._itemNumDiamond.$itemNum.setData({ id: DIAMOND });
    for (const [name, { reds }] of Object.entries(EXPEDITION)) this.$ui[name].$Reminder.refreshReminder(reds);
  }

  private enter({ path, unlockId, scene }: Entrance): void {
    if (!UnlockManager.getInstance().isUnlockOrTip(unlockId)) return;
    if (scene && BattlingDataMgr.checkBackBattling(scene)) return;
    openWanted(`mainScene/prefabs/${path}`, 'TopFullScreen');
  }

  _onBtnTaskTouchEnd(): void {
    openWanted('mainScene/prefabs/knightExpedition/knightExpTask', 'TopFullScreen');
  }

  _onBtnPveTacticTouchEnd(): void {
    this.enter(EXPEDITION._btnPveTactic);
  }

  _onBtnCollectTouchEnd(): void {
    this.enter(EXPEDITION._btnCollect);
  }

  _onBtnCollectBuildTouchEnd(): void {
    this.enter(EXPEDITION._btnCollectBuild);
  }

  _onBtnExpeditionThemeTouchEnd(): void {
    this.enter(EXPEDITION._btnExpeditionTheme);
  }

  _onBtnPvpPeakTouchEnd(): void {
    this.enter(EXPEDITION._btnPvpPeak);
  }

  _onBtnPvpDuelTouchEnd(): void {
    this.enter(EXPEDITION._btnPvpDuel);
  }
}
