/*
 * Draws one offer in the skin shop's list and passes its taps on: to the payment, to a trial
 * battle, or as an event with the offer's id. Unit skins and captain skins have their names in
 * different tables and their pictures in different places, so `show` branches on `skin_type`;
 * price, grey state and reminder are set alike for both.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CAPTAIN, showCaptain } from '@/fleet/carrier/skin/captainPicture';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { GrayTool } from '@/ui/effects/GrayTool';
import { DizaView } from '@/ui/screens/DizaView';
import { buySkin, skinPrice } from './skinOffer';
import './skinShopGiveItemPrefab';
import { type SkinGoods, SkinType, skinShopMgr } from './skinShopMgr';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.SKIN_SHOP]: [what: 'setSkinInfo', id: number];
  }
}

/** A skin that is sold, with what comes with it. */
@component('skinShopItemPrefab')
export class skinShopItemPrefab extends DizaView<SkinGoods> {
  protected show(goods: SkinGoods): void {
    const { _btnTry, _labOwner, _labName, _bust, _labPrice, _btnBuy, _items } = this.$ui;
    const isUnit = goods.skin_type === SkinType.unit;
    // `showSimBattle` does nothing for other kinds of skin, so their button is hidden.
    _btnTry.active = isUnit;
    if (isUnit) {
      const { hero_id = 0, name = '', skin } = Invoke.Config.getRowInfo('hero_skin', 'id', goods.skin_id) ?? {};
      _labOwner.$i18nLabel.init(Invoke.Card.GetNameById(hero_id) ?? '');
      _labName.$i18nLabel.init(name);
      Invoke.Loader.loadSpriteFrame(`$bundleRes/public/userImageBust/${skin}`, _bust.$Sprite);
    } else {
      showCaptain(_bust.$Sprite, CAPTAIN.half, goods.skin_id);
      _labOwner.$i18nLabel.init('9_skinshop_4');
      _labName.$i18nLabel.init(Invoke.Config.getRowAttr('player_skin', 'id', goods.skin_id, 'name') ?? '');
    }
    _labPrice.$i18nLabel.init(...skinPrice(goods));
    // The grey state only mirrors `isBuy`; `buySkin` checks the same flag itself before it starts
    // a payment.
    GrayTool.grayNode(_btnBuy, goods.isBuy);
    // The id narrows the reminder to this offer: `skinShopFreeRed` without one looks for any free
    // skin not yet taken.
    _btnBuy.$Reminder.refreshReminder(Red.SkinShopFree, goods.id);
    _items.$ScrollViewE.setScrollviewDatas(goods.goods_show);
  }

  _onTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.SKIN_SHOP, 'setSkinInfo', this.data!.id);
  }

  _onBtnBuyTouchEnd(): void {
    buySkin(this.data!);
  }

  _onBtnTryTouchEnd(): void {
    skinShopMgr.showSimBattle(this.data!);
  }
}
