/*
 * Shows the current and the next step of the captain with level limit, price and attributes, and
 * sends the promotion. Step and price are getters on the player's data, so drawing and checking
 * follow the state of that moment. A tap passes the level check, then the stock check, then the
 * request; on success the reminder and the captain's screen are refreshed, the result opens and
 * this dialog closes.
 */
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showOwnedCost } from '@/bag/showOwnedCost';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import { onUserChange } from '@/player/onUserChange';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import { carrierHelper } from '../core/carrierHelper';
import type { carrierCaptainSuccPrefab } from './carrierCaptainSuccPrefab';
import { SHIP_ATTRS } from './shipAttrs';

const RESULT = 'mainScene/prefabs/carrierPrefab/carrierCaptain/carrierCaptainSuccPrefab';

/** Promotes the captain: the next step with what it takes and what it brings. */
@component('carrierTeamCaptainStepPrefab')
export class carrierTeamCaptainStepPrefab extends Popup {
  start(): void {
    onUserChange(this, ['level'], this.updateUI);
    this.updateUI();
  }

  updateUI(): void {
    const { Carrier, Loader } = Invoke;
    const { _img_left, _img_right, _txt_left, _txt_right, _txt_limit, _labTop, _next, _btnStep, _img_arrow } = this.$ui;
    const { step } = this;
    const hasNext = Carrier.GetDatasByStepIcon(step + 1) !== '';
    _labTop.active = !hasNext;
    _next.active = _btnStep.active = _img_arrow.active = hasNext;
    Loader.loadSpriteFrame(Carrier.GetDatasByStepIcon(step), _img_left.$Sprite);
    _txt_left.$i18nLabel.string = Carrier.GetDatasByStepTitle(step);
    // At the last step only the left side is filled; the limit, the attributes to come and the
    // price belong to a step that does not exist.
    if (!hasNext) return;
    Loader.loadSpriteFrame(Carrier.GetDatasByStepIcon(step + 1), _img_right.$Sprite);
    _txt_right.$i18nLabel.string = Carrier.GetDatasByStepTitle(step + 1);
    _txt_limit.$i18nLabel.init('captain_stepLimit', [Carrier.GetDatasByStepLimitLv(step)]);
    const next = Carrier.getPlayerShipAttr({ captainStep: String(step + 1) });
    const lines = SHIP_ATTRS.map((_, i) => this.$ui[`_node_attr${i}`]);
    showAttrs(lines, SHIP_ATTRS, Carrier.getPlayerShipAttr(), { next });
    this.showPrice();
  }

  private showPrice(): void {
    const { _cost, _img_cost_icon, _txt_cost_num } = this.$ui;
    _cost.active = this.price.length > 0;
    for (const price of this.price) showOwnedCost(_img_cost_icon, _txt_cost_num, price);
  }

  private get step(): number {
    return Invoke.userData.getUserInfo().userStep ?? 1;
  }

  /**
   * The dialog has one cost slot, so a step's first item alone is shown and checked; a step
   * without cost gives an empty list, and the slot is hidden.
   */
  private get price() {
    return Invoke.Carrier.GetDatasByStepCostItems(this.step).slice(0, 1);
  }

  _onBtnStepTouchEnd(): void {
    // Held in a local, since the getter may already give the new step when the answer arrives.
    // With a limit of 30, level 29 is refused and 30 goes on.
    const { step } = this;
    const limit = Invoke.Carrier.GetDatasByStepLimitLv(step);
    if (Invoke.userData.getLevel() < limit) TooltipText.i18nShow('captain_stepLimit', [limit]);
    else if (!itemInfoPrefab.checkCountShow(this.price)) carrierHelper.upStep(() => this.promoted(step));
  }

  private promoted(before: number): void {
    ReminderProxy.changeValue(Red.CarrierCaptainUpgrade);
    Invoke.Event.emit(EventKeyEnum.CARRIERTEAMCAPTAIN, 'updateCaptainStepUpAndTrainUp');
    // The result screen takes the old step and adds 1 itself.
    openScreen<carrierCaptainSuccPrefab>(RESULT, 'Canvas', String(before));
    this.node.destroy();
  }
}
