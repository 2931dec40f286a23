import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import { pveMineCfgMgr as cfg } from './pveMineCfgMgr';
import { pveMineHelper as mine } from './pveMineHelper';

/** Collects what the highest floor and the player’s points, also lost ones, have brought since the last time. */
@component('pveMineGetRes')
export class pveMineGetRes extends Popup {
  /** Nothing until it is known what the points have brought. */
  private resNum?: number;

  start(): void {
    this.updateUI();
  }

  protected updateUI(): void {
    const { _iconRes, _labSpeed, _labTime } = this.$ui;
    const [lev, time] = [mine.getCurFloor(), mine.getHangTime()];
    Invoke.Loader.loadSpriteFrame(cfg.getItemMinPath(), _iconRes.$Sprite);
    _labSpeed.$Label.string = `${cfg.getResSpeedByLev(lev)}/h`;
    _labTime.$Label.string = TimeTool.getStrHHmmss(time);
    const ofFloor = (cfg.getHangIntervalRes(lev) ?? 0) * Math.floor(time / cfg.getHangInterval());
    this.showIncome(ofFloor);
    const { userId } = Invoke.userData.getUserInfo();
    askUntilKnown(this, (answered) =>
      mine.getUserOccupyPointValue(userId!, (ofPoint) => {
        if (answered()) this.showIncome(ofFloor, ofPoint);
      }),
    );
  }

  private showIncome(ofFloor: number, ofPoint?: number): void {
    const num = ofFloor + (ofPoint ?? 0);
    this.resNum = ofPoint === undefined ? undefined : num;
    this.$ui._labPoint.$Label.string = `${ofPoint ?? ''}`;
    this.$ui._items.$ScrollViewE.initScrollview(explained([{ id: cfg.getItemId(), num }]), 'itemIconPrefab');
  }

  _onBtnLTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnRTouchEnd(): void {
    if (this.resNum === 0) {
      TooltipText.i18nShow('5_pveMine_78');
      return;
    }
    mine.getHookReward(({ code, result }) => {
      if (code !== 200) return;
      const rewards = result?.rewardArr ?? [];
      if (rewards.length > 0) getItems.show({ getItemList: rewards });
      if (this.isValid) this.node.destroy();
    });
  }
}
