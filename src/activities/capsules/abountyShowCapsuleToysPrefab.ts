import type { ItemAmount } from '@/bag/ItemAmount';
import { AudioMgr } from '@/core/AudioMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { followCounts } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { canPay, priceOf, showPrice } from '@/economy/draws/drawPrice';
import { component, type Node, touchInput } from '@/engine';
import { tween } from '@/engine/tween';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { inFront } from '@/ui/screens/inFront';
import { abountyItemPrefab, type CapsuleEvent } from './abountyItemPrefab';
import { capsuleCost, capsuleKindOf, drawCapsules, knowsCapsules, skipsMachine } from './capsuleKinds';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.ABOUNTY_EXCHANGE]: [num: number, draws: boolean, activityId: number];
  }
}

export interface CapsuleDraw {
  activityId: number;
  num: number;
  rewards: readonly ItemAmount[];
}

const NEAR = 2;

/** The capsules of a draw: the player opens them one by one or all at once, and may draw the same again. */
@component('abountyShowCapsuleToysPrefab')
export class abountyShowCapsuleToysPrefab extends DizaView<CapsuleDraw> {
  private opened = 0;
  private opensAll = false;
  private isDrawing = false;
  private near?: { capsule: Node; x: number; y: number; index: number };

  start(): void {
    const { Event } = Invoke;
    // Another draw may lie on a page beneath or above.
    const hear = (event: CapsuleEvent, act: (capsule: Node) => void) =>
      Event.on(event, (capsule) => capsule.isInside(this.node) && act(capsule), this);
    hear(EventKeyEnum.ABOUNTY_ITEM_CLICK, () => this.onOpened());
    hear(EventKeyEnum.ABOUNTY_ITEM_ACTION, () => this.openNext());
    hear(EventKeyEnum.ABOUNTY_ITEM_MASK, (capsule) => this.showNear(capsule));
    Event.on(EventKeyEnum.itemInfoOther_close, inFront(this, this._onQureTouchEnd), this);
    AudioMgr.getInstance().playSound('build_card');
    this.$ui._again.awaitsRest = true;
    super.start();
  }

  protected show({ activityId, num, rewards }: CapsuleDraw): void {
    const { _buttons, _oneKeyBtn, _tip, _labAgain, _blockMask } = this.$ui;
    this.opened = 0;
    this.opensAll = false;
    const canGoOn = (capsuleKindOf(activityId)!.isQuick && skipsMachine(activityId)) || rewards.length === 0;
    const isKnown = canGoOn || knowsCapsules(activityId, num);
    _buttons.active = canGoOn;
    _oneKeyBtn.active = isKnown && rewards.length > 0;
    _tip.active = !isKnown;
    _blockMask.active = false;
    if (rewards.length === 0) TooltipText.i18nShow('4_wish108');
    _labAgain.$i18nLabel.init('ABounty_19', [num]);
    followCounts(_labAgain, () => showPrice(this.price, this.$ui._money, this.$ui._sp));
    for (const [i, node] of this.capsules.entries()) this.place(node, rewards[i], i);
  }

  private get capsules(): Node[] {
    return [...this.$ui._capsules.children];
  }

  /** One after the other they fade in. A single one stands in the middle. */
  private place(node: Node, reward: ItemAmount | undefined, index: number): void {
    node.active = reward !== undefined;
    if (!reward) return;
    if (this.data!.rewards.length === 1) node.setPosition(0, 0);
    node.getComponent(abountyItemPrefab)!.setData(reward, index);
    node.opacity = 1;
    tween(node)
      .delay(0.1 * index)
      .to(0.2, { opacity: 255 }, 'cubicIn')
      .start();
  }

  // ---- Opening

  private onOpened(): void {
    this.opened++;
    if (this.opened < this.data!.rewards.length) return;
    const { _buttons, _oneKeyBtn, _tip } = this.$ui;
    _buttons.active = true;
    _oneKeyBtn.active = _tip.active = this.opensAll = false;
  }

  _onOneKeyBtnTouchEnd(): void {
    this.opensAll = true;
    this.$ui._oneKeyBtn.active = false;
    this.openNext();
  }

  /** The player may have opened another one meanwhile that is looked at closely. */
  private openNext(): void {
    if (!this.opensAll || this.near) return;
    const capsules = this.capsules.filter(({ active }) => active).map((node) => node.getComponent(abountyItemPrefab)!);
    capsules.find((capsule) => !capsule.getIsAction())?.openAction();
  }

  // ---- The close-up of what is rare

  private showNear(capsule: Node): void {
    const { _blockMask, _block } = this.$ui;
    const { x, y, siblingIndex: index } = capsule;
    this.near = { capsule, x, y, index };
    _blockMask.active = true;
    _blockMask.opacity = 0;
    tween(_blockMask).to(0.3, { opacity: 255 }).start();
    capsule.setParent(_block, true);
    tween(capsule)
      .to(0.5, { x: 0, y: 0, scale: NEAR }, 'cubicIn')
      .delay(0.3)
      .call(() => capsule.getComponent(abountyItemPrefab)!.openShakeAction(() => (this.$ui._blockBtn.active = true)))
      .start();
  }

  _onBlockBtnTouchEnd(): void {
    const { near } = this;
    if (!near) return;
    const { _blockMask, _blockBtn, _capsules } = this.$ui;
    const { capsule, x, y, index } = near;
    this.near = undefined;
    _blockBtn.active = false;
    // The next draw's prizes are laid out in the order of the capsules.
    capsule.setParent(_capsules, true, index);
    tween(capsule)
      .to(0.3, { x, y, scale: 1 }, 'cubicOut')
      .call(() => {
        _blockMask.active = false;
        Invoke.Event.emit(EventKeyEnum.ABOUNTY_ITEM_CLICK, capsule);
        Invoke.Event.emit(EventKeyEnum.ABOUNTY_ITEM_ACTION, capsule);
      })
      .start();
  }

  // ---- Again

  private get price() {
    const { activityId, num } = this.data!;
    const cost = capsuleCost(activityId);
    return cost && priceOf(cost, num);
  }

  _onAgainTouchEnd(): void {
    if (this.isDrawing) return;
    const { activityId, num } = this.data!;
    const { price } = this;
    if (price?.isDiamond && capsuleKindOf(activityId)!.getDiamondDraws(activityId) <= 0) {
      TooltipText.i18nShow('ABounty_16');
    } else if (!canPay(price)) return;
    else if (skipsMachine(activityId)) {
      this.isDrawing = true;
      const unlock = () => (this.isDrawing = false);
      const done = (rewards: ItemAmount[]) => {
        unlock();
        Invoke.Event.emit(EventKeyEnum.ABOUNTY_EXCHANGE, num, false, activityId);
        if (!this.isValid) return;
        this.setData({ activityId, num, rewards });
        // Diamonds may have taken the place of tickets.
        touchInput.renew(this.$ui._again);
      };
      drawCapsules(activityId, num, price, done, unlock);
    } else {
      this.node.destroy();
      Invoke.Event.emit(EventKeyEnum.ABOUNTY_EXCHANGE, num, true, activityId);
    }
  }

  _onQureTouchEnd(): void {
    this.node.destroy();
  }
}
