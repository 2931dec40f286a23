import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ActivityPopup } from '@/timed/ActivityPopup';
import type { ActivityType } from '@/timed/activityTypes';
import { claim } from '@/timed/claim';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { abountyHelper, BountyMode, type BountyOffer, type Jackpot, OfferKind } from './abountyHelper';
import { CountExchange, type Exchange } from './CountExchange';

/** What the player can exchange things for during the bounty. */
@component('abountyUpPrefab')
export class abountyUpPrefab extends ActivityPopup<ActivityType.abounty> {
  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.ABOUNTY_REFRESH_LIST, this.updateUI, this);
  }

  protected show(): void {
    const offers = Invoke.Config.getRowInfos('ABountyExchange').filter(
      ({ label: [kind] }) => kind === OfferKind.exchange,
    );
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(offers, this.activityId);
  }
}

/** One exchange. */
@component('abountyUpItemsPrefab')
export class abountyUpItemsPrefab extends CountExchange<BountyOffer> {
  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.ABOUNTY_EXCHANGE_NEWS, this.onNews, this);
  }

  /** Others may have taken some of it. */
  private onNews({ exchangeCountMap = {} }: Partial<Jackpot>): void {
    if (this.data && exchangeCountMap[this.data.id]) this.updateUI();
  }

  protected getExchange(offer: BountyOffer): Exchange {
    return { cost: offer.exchange_consume[0], item: offer.exchange_reward[0], left: abountyHelper.getStock(offer) };
  }

  protected exchange(offer: BountyOffer, count: number): void {
    const { id, num } = offer.exchange_consume[0];
    if (Invoke.Bag.getPropertyCount(id) < num * count) TooltipText.i18nShow('ABounty_12');
    else {
      // The server counts what is got, not how often.
      const mode3Args = { exchangeId: offer.id, exchangeNum: count * offer.exchange_reward[0].num };
      claim(this.other!, { mode: BountyMode.exchange, mode3Args }, () => {
        if (this.isValid) this.beginAnew();
        Invoke.Event.emit(EventKeyEnum.ABOUNTY_REFRESH_LIST);
      });
    }
  }
}
