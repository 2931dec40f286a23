/*
 * Lets the player set how often each boss type is swept and orders the sweeps together. The chosen
 * numbers live in the shared trial helper's `typeMap`, not in the popup or its rows. A row writes
 * its new number there and sends MAGICIANTRIALSWEEPCHANGE, upon which the popup works out the
 * price and the state of its button again. The right button checks the bag, asks for the sweep,
 * and on the answer shows the items, sends MAGICIANTRIALSWEEP and closes.
 */
import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import '@/bag/needNum';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import { ALL, pveMagicianTrialHelper as trial } from './pveMagicianTrialHelper';

/** Brings again what the floors of the bosses give, as often as the player chooses for each. */
@component('pveMagicianTrialSweep')
export class pveMagicianTrialSweep extends Popup {
  start(): void {
    Invoke.Event.on(Event.MAGICIANTRIALSWEEPCHANGE, this.showCost, this);
    trial.saveTodayOpen();
    trial.resetSweepBuyNum();
    this.updateUI();
  }

  /** All that are left today, unless the player has chosen fewer. */
  protected updateUI(): void {
    // Rows out of sight are made later, but count from the start.
    for (const { type } of trial.getTypes()) {
      const left = trial.getSweepBuyNum(type);
      // With 3 left and 5 chosen this keeps 3, with 1 chosen it keeps 1, and with nothing chosen
      // yet it takes the 3.
      trial.setSweepBuyNum(type, Math.min(left, trial.typeMap[type] ?? left));
    }
    this.$ui._rows.$ScrollViewE.initScrollview(trial.getTypes(), 'pveMagicianTrialSweepItem');
    this.showCost();
  }

  private get cost() {
    const { id, num } = trial.getSweepCost();
    return { id, num: num * trial.sweepBuyNum };
  }

  private showCost(): void {
    const { _needNum, _btnR } = this.$ui;
    _needNum.$needNum.setData(this.cost);
    GrayTool.enableButton(_btnR, trial.sweepBuyNum > 0);
  }

  _onBtnLTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnRTouchEnd(): void {
    const { id, num } = this.cost;
    // Too few of the item ends it here with a hint, before a sweep is asked for.
    if (Invoke.Bag.getItemCount(id) < num) TooltipText.i18nShow('2_10055');
    else {
      trial.battleAllSweep({ mode: ALL, typeMap: trial.typeMap }, (getItemList) => {
        getItems.show({ getItemList });
        Invoke.Event.emit(Event.MAGICIANTRIALSWEEP);
        this.close();
      });
    }
  }

  /**
   * The left button can destroy the popup while the answer is still on its way, so the answer
   * closes it through this guarded method.
   */
  @isComponentValid()
  private close(): void {
    this.node.destroy();
  }
}

/** A boss, and how often it is swept. */
@component('pveMagicianTrialSweepItem')
export class pveMagicianTrialSweepItem extends DizaView<{ type: number; name: string }> {
  protected show({ type, name }: { type: number; name: string }): void {
    const { _labName, _rewards } = this.$ui;
    _labName.$i18nLabel.init(name);
    const rewards = trial.getTypeFloorReward(type, trial.getFloorByType(type));
    _rewards.$ScrollViewE.initScrollview(explained(rewards), 'itemIconPrefab');
    this.showCount();
  }

  private showCount(): void {
    this.$ui._labSweep.$Label.string = `${trial.typeMap[this.data!.type] ?? 0}`;
  }

  private change(step: 1 | -1): void {
    if (!this.data) return;
    const { type } = this.data;
    const count = (trial.typeMap[type] ?? 0) + step;
    // The number stays between 0 and what is left: at 3 of 3 a further plus changes nothing and
    // sends no event.
    if (count < 0 || count > trial.getSweepBuyNum(type)) return;
    trial.setSweepBuyNum(type, count);
    // Sent after the number is stored, because the popup reads the helper anew when it hears this.
    Invoke.Event.emit(Event.MAGICIANTRIALSWEEPCHANGE);
    this.showCount();
  }

  _onBtn_val_addTouchEnd(): void {
    this.change(1);
  }

  _onBtn_val_subTouchEnd(): void {
    this.change(-1);
  }
}
