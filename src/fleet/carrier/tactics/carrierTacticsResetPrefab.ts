/*
 * Shows a tactic's present level beside level 1 together with the items that a reset returns, and
 * sends the reset when it is confirmed. The list of items is worked out once in show and kept,
 * because the result pop-up needs it after the level has changed. After the answer, the result
 * opens, the tactics screen is told to redraw, and this pop-up removes itself.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { showItemPicture } from '@/bag/itemPicture';
import { CoinTool } from '@/core/CoinTool';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupView } from '@/ui/screens/Popup';
import { carrierHelper } from '../core/carrierHelper';
import type { carrierTacticsResetSuccPrefab } from './carrierTacticsResetSuccPrefab';
import { showTactic, type TacticLevelUp } from './tactics';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.carrierTactivs_switch_main]: [what: 'updateTacticsRightUI'];
  }
}

const RESULT = 'mainScene/prefabs/carrierPrefab/carrierTactics/carrierTacticsResetSuccPrefab';
const PLACES = [1, 2, 3];

/** Asks before a tactic goes back to level 1, and shows what comes back for it. */
@component('carrierTacticsResetPrefab')
export class carrierTacticsResetPrefab extends PopupView<TacticLevelUp> {
  private returned: ItemAmount[] = [];

  protected show({ id, lv }: TacticLevelUp): void {
    const ui = this.$ui;
    showTactic(ui._img_left_tactics, id);
    showTactic(ui._img_right_tactics, id);
    ui._txt_leftLv_lb.$Label.string = `Lv.${lv}`;
    ui._txt_rightLv_lb.$Label.string = 'Lv.1';
    // Counts the steps above level 1: a tactic at level 5 has taken 4 of them, so 4 is passed.
    this.returned = Invoke.Carrier.getTacticsAccumulatedCost(id, lv - 1);
    for (const place of PLACES) {
      const item = this.returned[place - 1];
      // Places without an item are hidden. Items after the third aren't drawn here, though the
      // whole list goes on to the result.
      ui[`_cost${place}`].active = item !== undefined;
      if (!item) continue;
      showItemPicture(ui[`_img_cost_Pic${place}`].$Sprite, item.id, true);
      ui[`_txt_cost_num${place}`].$Label.string = CoinTool.overLength(item.num);
    }
  }

  _onBtn_resetTouchEnd(): void {
    const { id, lv } = this.data!;
    // It may have gone back already, though the answer got lost.
    if (Invoke.carrierData.getTacticsLevel(id) === lv) carrierHelper.carrierTacticsRefUpgrade(id, () => this.done());
    else this.node.destroy();
  }

  @isComponentValid()
  private done(): void {
    // Uses the list and level from the opening, since the current level no longer tells what was
    // paid.
    openScreen<carrierTacticsResetSuccPrefab>(RESULT, 'Canvas', { itemInfo: this.returned, lv: this.data!.lv });
    Invoke.Event.emit(EventKeyEnum.carrierTactivs_switch_main, 'updateTacticsRightUI');
    this.node.destroy();
  }

  _onBtn_cancelTouchEnd(): void {
    this.node.destroy();
  }
}
