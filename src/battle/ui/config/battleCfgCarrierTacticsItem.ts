import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { markQueue } from './queueMark';

const TACTICS = 'mainScene/prefabs/carrierPrefab/carrierTactics/carrierTacticsPrefab';

/** A tactic that the current queue can use; one that is still locked leads to where that is changed. */
@component('battleCfgCarrierTacticsItem')
export class battleCfgCarrierTacticsItem extends DizaView<{ tacticsId: number }> {
  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.battleCfgCarrierTacticsItem_updateUI, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.battleCfgChangeQueueId, this.updateUI, this);
  }

  protected show({ tacticsId }: { tacticsId: number }): void {
    const ui = this.$ui;
    const row = Invoke.Config.getRowInfo('tactics', 'id', tacticsId);
    if (!row) return;
    const level = Invoke.carrierData.getTacticsLevel(tacticsId);
    const queueId = CurEmbattleMgr.getQueueIdByTacticsType(tacticsId);
    const isUsed = queueId === CurEmbattleMgr.getCurEmbattleQueueId();
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/img/tacticsIcon/tactics${tacticsId}`, ui._iconTactics.$Sprite);
    ui._labName.$i18nLabel.init(row.name);
    ui._labDesc.$i18nLabel.init(row.desc);
    ui._labLv.active = level > 0;
    ui._labLv.$Label.string = `Lv.${level}`;
    ui._imgLock.active = ui._btnUnlock.active = level === 0;
    ui._btnUse.active = level > 0 && !isUsed;
    ui._btnStop.active = level > 0 && isUsed;
    markQueue(ui._imgQueue, ui._labQueue, queueId, '4_reinforce38');
  }

  _onBtnUseTouchEnd(): void {
    this.use(this.data!.tacticsId);
  }

  _onBtnStopTouchEnd(): void {
    this.use(null);
  }

  private use(tacticsId: number | null): void {
    CurEmbattleMgr.setCurBattleData_tacticsType(CurEmbattleMgr.getCurEmbattleQueueId(), tacticsId);
    Invoke.Event.emit(EventKeyEnum.battleCfgCarrierTacticsItem_updateUI);
  }

  _onBtnUnlockTouchEnd(): void {
    openScreen(TACTICS, 'TopFullScreen');
  }
}
