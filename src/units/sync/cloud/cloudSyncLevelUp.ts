/*
 * Shows the cloud level beside the next one, with what both give and the price, and requests the
 * upgrade. `updateUI` draws everything from the store, on opening and again after a reply. A
 * missing price is taken as the sign of the top level.
 */
import { showPrice } from '@/bag/amountStrip';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import { nodes } from '@/ui/screens/nodes';
import { Popup } from '@/ui/screens/Popup';
import { LINKED } from './cloudSyncData';
import { cloudSyncHelper } from './cloudSyncHelper';

/** Raises the cloud level. */
@component('cloudSyncLevelUp')
export class cloudSyncLevelUp extends Popup {
  start(): void {
    this.updateUI();
  }

  protected updateUI(): void {
    const { cloudSyncData: cloud } = Invoke;
    const level = cloud.getSyncLevel();
    const cost = cloud.getLevelCost();
    const { _labLevel, _labNext, _imgNext, _costs, _btnUp, _labMax } = this.$ui;
    _labLevel.$Label.string = `Lv.${level}`;
    _labNext.$Label.string = `Lv.${level + 1}`;
    _labNext.active = _imgNext.active = _costs.active = _btnUp.active = cost !== undefined;
    _labMax.active = !cost;
    // `getLevelAttr` adds the same link attributes to both levels, so the difference on screen is
    // the level's own gain.
    const next = cost && cloud.getLevelAttr(level + 1);
    showAttrs(nodes(this.$ui, '_attr', LINKED.length, 1), LINKED, cloud.getLevelAttr(), { next });
    if (cost) showPrice(_costs, [cost]);
  }

  _onBtnUpTouchEnd(): void {
    const cost = Invoke.cloudSyncData.getLevelCost();
    if (!cost || itemInfoPrefab.checkCountShow([cost])) return;
    // The popup may be closed before the reply arrives, and drawing would then touch destroyed
    // nodes.
    cloudSyncHelper.levelUp({}, () => this.node.isValid && this.updateUI());
  }
}
