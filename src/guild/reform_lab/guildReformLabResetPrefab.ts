import { showGains } from '@/bag/amountStrip';
import { getItems } from '@/bag/getItems';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showOwnedCost } from '@/bag/showOwnedCost';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import type { ReformRow } from '@/units/bonuses/refit';
import { cardHelper } from '@/units/data/cardHelper';
import { showReformIcon } from '@/units/reform/showReformIcon';
import { tellReform } from './guildReformLabSkillLvPrefab';
import { levelOfGroup, rowOfLevel } from './reformRules';

/** Puts a group of reform skills back to level 0, for a fee; material comes back. */
@component('guildReformLabResetPrefab')
export class guildReformLabResetPrefab extends Diza {
  private row!: ReformRow;
  private closed?: () => void;

  /** `closed` runs whichever way the dialog goes. */
  setData(row: ReformRow, closed?: () => void): void {
    this.row = row;
    this.closed = closed;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  onDestroy(): void {
    this.closed?.();
  }

  private updateUI(): void {
    const { row } = this;
    const level = levelOfGroup(row.group);
    const { _icon, _iconNew, _level, _levelNew, _imgUse, _fee, _returned } = this.$ui;
    showReformIcon(_icon.$Sprite, (rowOfLevel(row, level) ?? row).icon);
    showReformIcon(_iconNew.$Sprite, (rowOfLevel(row, 0) ?? row).icon);
    _level.$i18nLabel.init('6_reform_10016', [level]);
    _levelNew.$i18nLabel.init('6_reform_10016', [0]);
    const [fee] = row.return_loss;
    if (fee) showOwnedCost(_imgUse, _fee, fee);
    showGains(_returned, row.reset_item);
  }

  _onBtn_resetTouchEnd(): void {
    const { row } = this;
    if (itemInfoPrefab.checkCountShow(row.return_loss.slice(0, 1))) return;
    cardHelper.resetReform({ groupId: row.group }, (rewards) => {
      getItems.show({ getItemList: rewards });
      tellReform();
      if (this.isValid) this.node.destroy();
    });
  }

  _onBtn_cancelTouchEnd(): void {
    this.node.destroy();
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
