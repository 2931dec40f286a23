import type { ItemAmount } from '@/bag/ItemAmount';
import '@/bag/itemNum';
import '@/bag/needNum';
import { isComponentValid } from '@/core/GameDecorator';
import { touchInput } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { huntNumber, huntPrice } from './huntData';
import { huntRules } from './huntRules';

/** The base of what the hunt offers for its coins; a few times the offers can be renewed for a price. */
export abstract class HuntOffers extends FullScreen {
  /** Names the settings of the renewals. */
  protected abstract readonly renewal: 'call_refresh' | 'shop_refresh';
  protected abstract get renewed(): number;
  protected abstract renew(done: () => void): void;
  protected abstract updateUI(): void;

  private get limit(): number {
    return huntNumber(`${this.renewal}_num`);
  }

  private get price(): ItemAmount {
    return huntPrice(`${this.renewal}_price`);
  }

  start(): void {
    this.$ui._itemNum.$itemNum.setData({ id: huntRules.coinId });
  }

  protected showRenewal(): void {
    const { _needNum, _left } = this.$ui;
    _needNum.$needNum.setData({ ...this.price, normalColor: '#ffea00', lessColor: '#ff3e2a' });
    _left.$Label.string = `[${Math.max(0, this.limit - this.renewed)}/${this.limit}]`;
  }

  _onBtnRenewTouchEnd(): void {
    if (huntRules.isInLimitTimeWithTip() || !huntRules.canPayOrTip(this.price)) return;
    if (this.renewed >= this.limit) TooltipText.i18nShow('9_hunt_98');
    else this.renew(() => this.showRenewed());
  }

  @isComponentValid()
  private showRenewed(): void {
    this.showOthers();
    touchInput.holdBack(this.$ui._btnRenew);
  }

  /** Offers have changed places: the player sees what the next tap would pay for. */
  protected showOthers(): void {
    this.updateUI();
    touchInput.holdBack(this.$ui._list);
  }
}
