/*
 * Shows the skin shop: a banner for the dated offer that is due now, and a list of the offers
 * without dates. `show` keeps the banner's offer in `shown`, and both buttons act on that one, so
 * what is bought or tried is what was drawn. `showBanner` clears the attribute lines and lets the
 * unit or the player variant fill those it needs through `write`. Opening the panel also records
 * the time of the visit, which ends the reminder for a new banner.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { GrayTool } from '@/ui/effects/GrayTool';
import { OfferPanel } from '../recharge/OfferPanel';
import { buySkin, skinPrice } from './skinOffer';
import './skinShopItemPrefab';
import { type SkinGoods, SkinType, skinShopMgr } from './skinShopMgr';

/**
 * The numbers of the `_labAttr` nodes; the length also caps how many attributes are shown.
 */
const LINES = [1, 2, 3];

/** The skins that are sold, one of them at the top. */
@component('skinShopPrefab')
export class skinShopPrefab extends OfferPanel {
  /** The one at the top; another may be due since it was drawn. */
  private shown: SkinGoods | undefined;

  start(): void {
    super.start();
    skinShopMgr.saveRecordTime();
  }

  protected show(): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(skinShopMgr.getNormalGoods());
    this.shown = skinShopMgr.getSelectGood();
    this.$ui._banner.active = this.shown !== undefined;
    if (this.shown) this.showBanner(this.shown);
  }

  private showBanner(goods: SkinGoods): void {
    const { _btnTry, _itemIconPrefab, _labPrice, _btnBuy, _imgBanner } = this.$ui;
    // Hidden first, since an offer with fewer lines than the one drawn before would leave old ones
    // standing.
    for (const line of LINES) this.$ui[`_labAttr${line}`].active = false;
    _btnTry.active = goods.skin_type === SkinType.unit;
    const [item] = goods.goods;
    _itemIconPrefab.active = item !== undefined;
    if (item) _itemIconPrefab.$itemIconPrefab.setData({ ...item, isClickShowInfo: true });
    if (goods.skin_type === SkinType.unit) this.showUnitSkin(goods.skin_id);
    else this.showPlayerSkin(goods.skin_id);
    // A product priced at 600 gives the label the parameter 6; bought and free offers have texts
    // without one.
    _labPrice.$i18nLabel.init(...skinPrice(goods));
    GrayTool.grayNode(_btnBuy, goods.isBuy);
    _btnBuy.$Reminder.refreshReminder(Red.SkinShopFree, goods.id);
    Invoke.Loader.loadSpriteFrame(
      `mainScene/img/rechargePrefab/skinShop/banner_${goods.goods_pic}`,
      _imgBanner.$Sprite,
    );
  }

  private showUnitSkin(skinId: number): void {
    const { hero_id = 0, name = '', attr = {} } = Invoke.Config.getRowInfo('hero_skin', 'id', skinId) ?? {};
    this.$ui._labOwner.$i18nLabel.init(Invoke.Card.GetNameById(hero_id) ?? '');
    this.$ui._labTitle.$i18nLabel.init(name);
    // Attributes past the third are dropped. `i` counts from 0 and the nodes from 1, so the first
    // goes to `_labAttr1`.
    for (const [i, [key, value]] of Object.entries(attr).slice(0, LINES.length).entries()) {
      const amount = `+${Invoke.PropertyMgr.getDatasByAttrRate(key, value)}`;
      this.write(i + 1, '6_varkons_10013', [`<LAN>${key}</LAN>`, amount]);
    }
  }

  private showPlayerSkin(skinId: number): void {
    const { name = '', skill_desc = '' } = Invoke.Config.getRowInfo('player_skin', 'id', skinId) ?? {};
    this.$ui._labOwner.$i18nLabel.init('9_skinshop_4');
    this.$ui._labTitle.$i18nLabel.init(name);
    this.write(1, skill_desc, []);
  }

  private write(line: number, key: string, params: string[]): void {
    const label = this.$ui[`_labAttr${line}`];
    label.active = true;
    label.$i18nLabel.init(key, params);
  }

  _onBtnBuyTouchEnd(): void {
    // `shown` is undefined while no offer is due; `buySkin` accepts that and does nothing.
    buySkin(this.shown);
  }

  _onBtnTryTouchEnd(): void {
    if (this.shown) skinShopMgr.showSimBattle(this.shown);
  }
}
