import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { ActivityPopup } from '@/timed/ActivityPopup';
import type { ActivityType } from '@/timed/activityTypes';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import type { abountyBuyPrefab, CapsuleGood } from './abountyBuyPrefab';
import { abountyHelper, type BountyOffer, OfferKind } from './abountyHelper';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/Abounty/';
/** Shown before the grand prizes. */
const GRAND_UNIT = 21504;

/** The goods of the bounty, some of which are few for all players together. */
@component('abountyShopPrefab')
export class abountyShopPrefab extends ActivityPopup<ActivityType.abounty> {
  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.ABOUNTY_EXCHANGE_NEWS, this.refreshUI, this);
  }

  refreshUI(): void {
    this.updateUI();
  }

  protected show(): void {
    const group = abountyHelper.getRow()?.exchange_group;
    const offers = Invoke.Config.getRowInfos('ABountyExchange', 'group', group ?? 0);
    const inShop = offers.filter(({ label: [kind] }) => kind === OfferKind.shop);
    // In the order of the table, whatever their numbers.
    const rows = new Map<number, BountyOffer[]>();
    for (const offer of inShop) rows.set(offer.label[1], [...(rows.get(offer.label[1]) ?? []), offer]);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas([...rows.values()], this.activityId);
  }
}

/** Goods of one kind side by side. */
@component('abountyShopItemPrefab')
export class abountyShopItemPrefab extends DizaView<BountyOffer[], number> {
  protected show(offers: BountyOffer[]): void {
    this.$ui._sp.$i18nSprite.string = `avtivity/Abounty/${this.index + 1}`;
    const { $ScrollViewE: goods } = this.$ui._goods;
    goods.initScrollview([], 'abountyShopItemsPrefab');
    goods.setScrollviewDatas(offers, this.other);
  }
}

/** One of them. */
@component('abountyShopItemsPrefab')
export class abountyShopItemsPrefab extends DizaView<BountyOffer, number> {
  protected show(offer: BountyOffer): void {
    const { _itemIconPrefab, _buyNum, _price, _imgPrice, _see } = this.$ui;
    const [cost] = offer.exchange_consume;
    _itemIconPrefab.$itemIconPrefab.setData({ ...offer.exchange_reward[0], isClickShowInfo: true });
    _buyNum.active = offer.num > 0;
    if (_buyNum.active) _buyNum.$i18nLabel.init('ABounty_29', [abountyHelper.getStock(offer)]);
    _price.$Label.string = `${cost.num}`;
    showItemPicture(_imgPrice.$Sprite, cost.id, true);
    _see.active = offer.label[1] === 1;
  }

  _onBtnTouchEnd(): void {
    const { id, num, exchange_consume, exchange_reward } = this.data!;
    const stock = abountyHelper.getStock(this.data!);
    if (stock === 0) {
      TooltipText.i18nShow('ABounty_11');
      return;
    }
    const good: CapsuleGood = {
      price: exchange_consume[0].num,
      limitNum: num ? stock : undefined,
      constId: exchange_consume[0].id,
      exChangeId: exchange_reward[0].id,
      exChangeNum: exchange_reward[0].num,
      otherData: { activityId: this.other!, id, count: num },
    };
    openScreen<abountyBuyPrefab>(`${FOLDER}abountyBuyPrefab`, 'Canvas', good);
  }

  _onSeeTouchEnd(): void {
    openScreen(`${FOLDER}abountyBigRewardPrefab`, 'Canvas');
  }
}

/** The unit that waits among the grand prizes. */
@component('abountyBigRewardPrefab')
export class abountyBigRewardPrefab extends Popup {
  start(): void {
    const { _heroName, _hero } = this.$ui;
    _heroName.$i18nLabel.init(Invoke.Card.GetNameById(GRAND_UNIT));
    const picture = Invoke.Card.GetHeroResourceById(GRAND_UNIT);
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/heroPicture/${picture}`, _hero.$Sprite);
  }
}
