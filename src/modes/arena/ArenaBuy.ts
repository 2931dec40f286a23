import { CoinTool } from '@/core/CoinTool';
import { Invoke } from '@/core/services';
import { component, rgba } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { StepDialog } from '@/ui/screens/StepDialog';
import type { Arena } from './Arena';
import { pvpPeakHelper } from './pvpPeakHelper';
import { pvpTopHelper } from './pvpTopHelper';

const ENOUGH = rgba(185, 223, 27);
const SHORT = rgba(255, 0, 0);

/** Sells tickets for an arena; each costs more than the one before. */
abstract class ArenaBuy extends StepDialog {
  protected abstract readonly arena: Arena;

  start(): void {
    super.start();
    this.updateUI();
  }

  private get owned(): number {
    return Invoke.Bag.getPropertyCount(this.arena.getPrice(1).id);
  }

  updateUI(): void {
    const { _labEnableBuyCount, _icon, _num } = this.$ui;
    const { vipLevelBuyCount } = this.arena.getVipBuyInfo();
    _labEnableBuyCount.$i18nLabel.init('5_pvpTop59', [Invoke.userData.getVip().vip, vipLevelBuyCount]);
    const picture = Invoke.Config.getRowAttr('item', 'id', this.arena.getPrice(1).id, 'img');
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/itemIconMin/${picture}`, _icon.$Sprite);
    _num.$Label.string = CoinTool.carry(this.owned);
    this.offer(this.getMaxBuyCountByBagCount());
  }

  /** As many as the player can pay and may buy. */
  getMaxBuyCountByBagCount(): number {
    const { owned } = this;
    let count = this.arena.getVipBuyInfo().vipLevelBuyCount;
    while (count > 0 && this.arena.getPrice(count).num > owned) count--;
    return count;
  }

  protected showCount(count: number): void {
    const { num } = this.arena.getPrice(count);
    this.$ui._num.$Label.color = this.owned < num ? SHORT : ENOUGH;
    this.$ui._labMax.$Label.string = `/${num}`;
    this.$ui._labTitle.$i18nLabel.init('5_pvpTop53', [count]);
  }

  _onBtnBetTouchEnd(): void {
    if (this.buyCount === 0) {
      TooltipText.i18nShow('3_common6');
      return;
    }
    this.arena.buyTicket(this.buyCount, () => {
      if (!this.isValid) return;
      TooltipText.i18nShow('5_pvpQualifying30');
      this.node.destroy();
    });
  }
}

@component('pvpTopBuy')
export class pvpTopBuy extends ArenaBuy {
  protected readonly arena = pvpTopHelper;

  protected showCount(count: number): void {
    super.showCount(count);
    this.$ui._buyNum.$Label.string = String(count);
  }
}

@component('pvpPeakBuy')
export class pvpPeakBuy extends ArenaBuy {
  protected readonly arena = pvpPeakHelper;
}
