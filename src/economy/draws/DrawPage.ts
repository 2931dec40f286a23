import { EventKeyEnum } from '@/core/EventKeyEnum';
import { followCounts } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { whenOutdated } from '@/net/missed';
import { Diza } from '@/ui/screens/Diza';
import { buildHelper } from './buildHelper';
import { canPay, confirmPrice, priceOf, showPrice } from './drawPrice';
import type { Draw, DrawCostInfo, DrawOrder } from './drawTypes';
import { requestDraw, showDraw } from './reveal/drawing';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.BUILD_SELECT]: [cost: DrawCostInfo, page: Node];
  }
}

/**
 * The base of the pages that draw from one pool: it keeps the prices up to date, pays, draws and shows what came. The
 * kit has its buttons as `DrawButton`.
 *
 *     @component('buildFriendPrefab')
 *     export class buildFriendPrefab extends DrawPage {
 *       protected get cost() { return costOf(Pool.friend); }
 *     }
 */
export abstract class DrawPage extends Diza {
  /** Nothing while the page doesn't know its pool yet. */
  protected abstract get cost(): DrawCostInfo | null;
  protected readonly kind: Draw['type'];
  private isDrawing = false;

  /** Listeners of a page end when it is hidden. */
  onEnable(): void {
    whenOutdated(this, this.fetch);
    if (this.isStarted) this.refresh();
    // The first fetch comes some seconds after the login, and what is counted by day is old on the next one.
    if (!buildHelper.isOfToday()) this.fetch();
  }

  onDisable(): void {
    Invoke.Event.removeAll(this);
  }

  start(): void {
    const { _oneMoney, _tenMoney } = this.$ui;
    // Free draws, and then tickets, give way to diamonds beneath what was drawn.
    for (const price of [_oneMoney, _tenMoney]) price.parent!.awaitsRest = true;
    this.refresh();
  }

  /** What the server keeps of the pools comes with no login. */
  private fetch(): void {
    buildHelper.getMsg(() => this.isValid && this.refresh());
  }

  /** Draws the whole page anew; the currencies of its pool go to the top bar. */
  refresh(): void {
    const { cost } = this;
    if (!cost) return;
    Invoke.Event.emit(EventKeyEnum.BUILD_SELECT, cost, this.node);
    this.showPrices();
  }

  /** They may change to another item with what the player has. */
  protected showPrices(): void {
    if (this.cost) followCounts(this.$ui._oneMoney, () => this.writePrices());
  }

  protected writePrices(): void {
    const { cost } = this;
    if (!cost) return;
    const { _oneMoney, _oneSp, _tenMoney, _tenSp } = this.$ui;
    showPrice(priceOf(cost, 1), _oneMoney, _oneSp);
    showPrice(priceOf(cost, 10), _tenMoney, _tenSp);
  }

  _onWishOneTouchEnd(): void {
    this.draw(1);
  }

  _onWishTenTouchEnd(): void {
    this.draw(10);
  }

  /** The server knows by itself which draw is free. */
  protected draw(num: number, isFree = false): void {
    const { cost } = this;
    if (!cost || (!cost.isPolit && Invoke.Card.tipHeroBagFull(num))) return;
    const order: DrawOrder = { obj: cost, args: { id: cost.id, num }, type: this.kind };
    const send = () => this.send(order);
    if (isFree) {
      send();
      return;
    }
    const price = priceOf(cost, num);
    if (!canPay(price)) return;
    const { id, num: amount, owned, isDiamond } = price;
    if (isDiamond && buildHelper.showExtraReward(cost.id, id, amount, owned, num, send)) return;
    if (this.kind) send();
    else confirmPrice(price, order, send);
  }

  /** One at a time: the server takes diamonds once the tickets are used up, whatever the button has said before. */
  private send(order: DrawOrder): void {
    if (this.isDrawing) return;
    this.isDrawing = true;
    const drawn = (draw: Draw): void => {
      this.isDrawing = false;
      if (this.node.isValid) this.refresh();
      // Also to a player who has left meanwhile.
      this.showDrawn(draw);
    };
    requestDraw(order, drawn, () => {
      this.isDrawing = false;
    });
  }

  protected showDrawn(draw: Draw): void {
    showDraw(draw);
  }
}
