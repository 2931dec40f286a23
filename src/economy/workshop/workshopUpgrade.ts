/*
 * Compares the workshop's level with the next one, shows the price and asks for the upgrade.
 * updateUI redraws levels, price and both speed lists from workshopHelper, at the start and from
 * the callback passed to upGrade. The workshop_upgrade event takes a separate path and opens the
 * result screen. showCost stores the price that the button's handler later checks, so the handler
 * relies on the last redraw.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showOwnedCost } from '@/bag/showOwnedCost';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import { workshopHelper } from './workshopHelper';
import './workshopLevelSpeed';

/**
 * Renames num to speed, the field that workshopLevelSpeed reads.
 */
const asRow = ({ id, num }: ItemAmount) => ({ id, speed: num });

/** Raises the workshop's level, beside what it produces now and then. */
@component('workshopUpgrade')
export class workshopUpgrade extends Popup {
  /**
   * The price as last drawn; null at the highest level, which also hides the price.
   */
  private cost: ItemAmount | null = null;

  start(): void {
    // The next level costs more, and lies beneath the result of the last one.
    this.$ui._btn_upgrade_workshop.awaitsRest = true;
    this.updateUI();
    Invoke.Event.on(EventKeyEnum.workshop_upgrade, this.onUpgraded, this);
  }

  @isComponentValid()
  updateUI(): void {
    this.showLevels();
    this.showCost();
    this.showSpeeds();
  }

  private showLevels(): void {
    const { _labCurLvL, _labCurLvR, _imgLvInfoR, _btn_upgrade_workshop, _btn_upgrade_max } = this.$ui;
    const { level } = workshopHelper.getWorkShopInfo();
    const isMax = workshopHelper.isMaxLevel();
    _labCurLvL.$Label.string = `Lv.${level}${isMax ? '(MAX)' : ''}`;
    _labCurLvR.$Label.string = `Lv.${level + 1}`;
    // At the highest level the right half and the upgrade button give way to the max button, so
    // the label for level + 1 written above isn't seen.
    _imgLvInfoR.active = _btn_upgrade_workshop.active = !isMax;
    _btn_upgrade_max.active = isMax;
  }

  private showCost(): void {
    const { _imgUseBg, _imgUse, _labUseCount } = this.$ui;
    this.cost = workshopHelper.isMaxLevel() ? null : workshopHelper.getUpgradeCost();
    _imgUseBg.active = this.cost !== null;
    if (this.cost) showOwnedCost(_imgUse, _labUseCount, this.cost);
  }

  private showSpeeds(): void {
    const { level } = workshopHelper.getWorkShopInfo();
    const speedsAt = (at: number) => workshopHelper.getResBaseSpeedListByLv(at).map(asRow);
    this.$ui._scrollviewL.$ScrollViewE.setScrollviewDatas(speedsAt(level));
    this.$ui._scrollviewR.$ScrollViewE.setScrollviewDatas(speedsAt(level + 1));
  }

  private onUpgraded(): void {
    // No level is passed along; workshopUpgradeSucc reads the current one itself.
    openScreen('mainScene/prefabs/workshop/workshopUpgradeSucc', 'Canvas');
  }

  _onBtn_upgrade_workshopTouchEnd(): void {
    const { cost } = this;
    // A player who owns 49 of a price of 50 gets the item's info instead of an upgrade; with
    // exactly 50 the request goes out.
    if (cost && Invoke.Bag.getPropertyCount(cost.id) < cost.num) itemInfoPrefab.show({ id: cost.id, idAlias: '' });
    else workshopHelper.upGrade(() => this.updateUI());
  }

  _onBtnBackTouchEnd(): void {
    this.node.destroy();
  }
}
