import { HOUR } from '@/core/TimeTool';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import '@/bag/itemIconPrefab';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupManager, PopupType } from '@/ui/screens/PopupManager';
import { WORTH_TELLING, workshopHelper } from './workshopHelper';

const FOLDER = 'mainScene/prefabs/workshop/';

/** Tells players who come back for how long the workshop has produced, and leads there. */
@component('workShopLoginTips')
export class workShopLoginTips extends Diza {
  static checkLoginTip(): void {
    const isDue = () => workshopHelper.getCumulativeResourcesTime() >= WORTH_TELLING;
    if (isDue())
      PopupManager.getInstance().addScreen(PopupType.workShopLoginTips, `${FOLDER}workShopLoginTips`, { isDue });
  }

  start(): void {
    const { _bg, _labTips, _items } = this.$ui;
    _bg.setScale(0.1, 0.1, 1);
    tween(_bg).to(0.2, { scale: 1 }).start();
    const hours = Math.floor(workshopHelper.getCumulativeResourcesTime() / HOUR);
    _labTips.$i18nLabel.init('5_workShopLoginTips2', [hours]);
    _items.$ScrollViewE.initScrollview(workshopHelper.getPreview(), 'itemIconPrefab');
  }

  _onBtnLeftTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnRightTouchEnd(): void {
    openScreen(`${FOLDER}workshop`, 'Canvas');
    this.node.destroy();
  }
}
