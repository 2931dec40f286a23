/*
 * Draws one trait of the hunt, either with its price or without, and handles the two taps on it.
 * The data decides what shows: isSelect turns on the sale part, heroId chooses between one hero
 * and the sign for all, and commonData names the map and event that a purchase is sent to. After a
 * purchase the cell doesn't change itself; it emits HUNT_SHOP and leaves the redrawing to whoever
 * listens.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/needNum';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import './huntCallCharacterItemPrefab';
import './huntCallHeroPrefab';
import { huntNet } from './huntNet';
import type { HuntTrait } from './huntRecords';
import { huntRules } from './huntRules';
import { huntTreasureHelper } from './huntTreasureHelper';
import type { HuntEventKey } from './huntTreasureItemPrefab';

interface Offer extends HuntTrait {
  /** The shop that sells it. */
  commonData?: HuntEventKey;
  isSelect: boolean;
}

/**
 * Takes the first price of the row; without one it is 0 of huntRules.coinId. The label and the
 * payment check both come here, so the sum shown is the sum tested.
 */
function priceOf(charId: number): ItemAmount {
  const [price] = Invoke.Config.getRowAttr('fb_hunt_charshop', 'skill_passive_id', charId, 'price') ?? [];
  return { id: price?.id ?? huntRules.coinId, num: huntTreasureHelper.shopCostEffect(price?.num ?? 0) };
}

/** A trait for one or all who hunt: on offer, or bought. */
@component('huntShopItemPrefab')
export class huntShopItemPrefab extends DizaView<Offer> {
  protected show({ charId, heroId, isSelect }: Offer): void {
    const { _huntCallHeroPrefab, _all, _trait, _sale, _needNum } = this.$ui;
    _huntCallHeroPrefab.active = Boolean(heroId);
    _all.active = !heroId;
    if (heroId) _huntCallHeroPrefab.$huntCallHeroPrefab.setData({ heroId });
    _trait.$huntCallCharacterItemPrefab.setData(charId);
    _sale.active = isSelect;
    if (isSelect) _needNum.$needNum.setData({ ...priceOf(charId), normalColor: '#ffffff', lessColor: '#ff3e2a' });
  }

  _onBtnLookTouchEnd(): void {
    const { heroId } = this.data!;
    if (huntRules.isInLimitTimeWithTip()) return;
    if (heroId) huntRules.showHerosDetails(heroId);
    else huntRules.showRoster();
  }

  _onBtnBuyTouchEnd(): void {
    const { charId, commonData } = this.data!;
    // The order keeps tips apart: a cell without commonData ends silently, and during settling the
    // price isn't tested, so a single tip appears.
    if (!commonData || huntRules.isInLimitTimeWithTip() || !huntRules.canPayOrTip(priceOf(charId))) return;
    huntNet.charShopBuy(commonData.mapId, commonData.eventIncId, charId, () => {
      TooltipText.i18nShow('9_hunt_135');
      Invoke.Event.emit(EventKeyEnum.HUNT_SHOP);
    });
  }
}
