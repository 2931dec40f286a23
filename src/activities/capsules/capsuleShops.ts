import type { RowOf } from '@/core/tables';
import { component } from '@/engine';
import { offerOf } from '@/pay/GiftBuy';
import { GiftCard } from '@/pay/GiftCard';
import { netPayHelper } from '@/pay/netPayHelper';
import '@/modes/pve/abyss/pveAbyssRewardsItemsPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { ActivityPopup } from '@/timed/ActivityPopup';
import { activityRows } from '@/timed/activityRows';
import type { ActivityType } from '@/timed/activityTypes';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { inFront } from '@/ui/screens/inFront';
import { openScreen } from '@/ui/screens/openScreen';
import type { limitTimeGiftBuy, PackOffer } from '../general/limitTimeGift/limitTimeGiftBuy';
import type { abountyBuyPrefab, CapsuleGood } from './abountyBuyPrefab';
import { CountExchange, type Exchange } from './CountExchange';
import { type CapsulePack, HalloweenHelper } from './HalloweenHelper';

/*
 * What belongs to a capsule machine: packs, exchanges and the list of its prizes.
 */

type Toys = ActivityType.capsuleToys;

/** The packs that are sold beside a capsule machine. */
@component('christmasCapsuleToysShopPrefab')
export class christmasCapsuleToysShopPrefab extends ActivityPopup<Toys> {
  protected show(): void {
    const packs = activityRows(this.activityId, 'event_gacha_pack');
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(packs, this.activityId);
  }
}

/** One of them. */
@component('christmasCapsuleToysShopItemPrefab')
export class christmasCapsuleToysShopItemPrefab extends GiftCard<CapsulePack, number> {
  protected getGift(pack: CapsulePack) {
    const left = HalloweenHelper.getPacksLeft(this.other!, pack);
    return { items: pack.reward, left, price: offerOf(pack.payid).price, isDaily: Boolean(pack.refresh) };
  }

  protected buy(pack: CapsulePack): void {
    const { items, left, price } = this.getGift(pack);
    const offer: PackOffer = {
      ...offerOf(pack.payid),
      itemList: items,
      levelNum: left,
      purchaseLimit: pack.limit_buy,
      iconPath: 'mainScene/img/activity/christmas/imgGoodsIcon',
      activityId: this.other!,
    };
    if (price === 0) netPayHelper.pay(pack.payid);
    else
      openScreen<limitTimeGiftBuy>('mainScene/prefabs/ActivityPrefab/limitTimeGift/limitTimeGiftBuy', 'Canvas', offer);
  }
}

/** What capsules can be exchanged for. */
@component('HalloweenShopPrefab')
export class HalloweenShopPrefab extends ActivityPopup<Toys> {
  protected show(): void {
    const offers = activityRows(this.activityId, 'event_gacha_exchange');
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(offers, this.activityId);
  }
}

type Offer = RowOf<'event_gacha_exchange'>;

/** One exchange. The dialog begins with what was picked, which can be changed there. */
@component('HalloweenShopItemsPrefab')
export class HalloweenShopItemsPrefab extends CountExchange<Offer> {
  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.ABOUNTY_EXCHANGE_NEWS, inFront(this, this.exchanged), this);
  }

  private exchanged({ exchangeMap = {} }: { exchangeMap?: Record<number, number> }): void {
    if (!this.data || !exchangeMap[this.data.order]) return;
    this.beginAnew();
    this.updateUI();
  }

  protected getExchange({ cost, reward, exchange_num, order }: Offer): Exchange {
    const { exchangeMap = {} } = HalloweenHelper.getState(this.other!);
    const left = exchange_num ? Math.max(0, exchange_num - (exchangeMap[order] ?? 0)) : Number.POSITIVE_INFINITY;
    return { cost: cost[0], item: reward[0], left };
  }

  protected exchange(offer: Offer, count: number): void {
    const { cost, item, left } = this.getExchange(offer);
    if (Invoke.Bag.getPropertyCount(cost.id) < cost.num * count) {
      TooltipText.i18nShow('4_wish23');
      return;
    }
    const good: CapsuleGood = {
      price: cost.num,
      limitNum: offer.exchange_num ? left : undefined,
      picked: count,
      constId: cost.id,
      exChangeId: item.id,
      exChangeNum: item.num,
      otherData: { activityId: this.other!, id: offer.order, count: offer.exchange_num },
    };
    openScreen<abountyBuyPrefab>('mainScene/prefabs/ActivityPrefab/Abounty/abountyBuyPrefab', 'Canvas', good);
  }
}

/** All prizes of a capsule machine, and their chances. */
@component('HalloweenRewardsPrefab')
export class HalloweenRewardsPrefab extends ActivityPopup<Toys> {
  protected show(): void {
    const prizes = activityRows(this.activityId, 'event_gacha_pool');
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(
      prizes.map(({ reward, probability }) => ({ reward: reward[0], weight: probability })),
    );
  }
}
