import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, TouchType } from '@/engine';
import { JumpManager } from '@/player/JumpManager';
import { Diza } from '@/ui/screens/Diza';
import { hasNews, isOffered, QUICK_ENTRIES, type QuickEntry } from './quickEntries';

/** The quick menu: the main features, each one tap away. */
@component('quickJumpPrefab')
export class quickJumpPrefab extends Diza {
  /** Folds the menu away; whoever opened it may know more to do. */
  fold = (): void => {
    this.node.active = false;
  };

  start(): void {
    for (const entry of QUICK_ENTRIES) {
      const button = this.$ui[`_img_${entry.key}`];
      button.active = isOffered(entry);
      button.on(TouchType.End, () => this.choose(entry));
    }
    Invoke.Event.on(EventKeyEnum.QUICKJUMPPREFAB, this.refreshReds, this);
    this.refreshReds();
  }

  private refreshReds(): void {
    for (const entry of QUICK_ENTRIES) {
      this.$ui[`_img_${entry.key}`].getChildByName('img_red')!.active = hasNews(entry);
    }
  }

  private choose({ jump, keepsMenu }: QuickEntry): void {
    // The jump itself ends a battle, too.
    if (keepsMenu) saveBattle();
    else {
      // Nobody gives up his place there for what is still locked.
      if (JumpManager.isUnlocked(jump)) leaveBattle();
      this.fold();
    }
    JumpManager.jump(jump);
  }

  _onImg_mu_fhuidat_anniuTouchEnd(): void {
    this.fold();
    if (!leaveBattle()) goHome();
  }
}

const goHome = (): void => void Invoke.Event.emit(EventKeyEnum.switch_main, 'home');

/** A battle can be resumed from where it was left; a video has nothing to keep. Says whether either is on. */
function saveBattle(): boolean {
  if (!BattleStateMgr.isPlayingBattle()) return false;
  if (!BattleStateMgr.isPlayVideo()) BattlingDataMgr.setCurPlayBattleProgress();
  return true;
}

function leaveBattle(): boolean {
  if (!saveBattle()) return false;
  goHome();
  Invoke.Event.emit(EventKeyEnum.battleMain_destroy);
  return true;
}
