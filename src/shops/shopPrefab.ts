import { countItems } from '@/bag/itemNum';
import { showItemPicture } from '@/bag/itemPicture';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component, touchInput, Widget } from '@/engine';
import { VLWChatSDKHelper } from '@/net/bridges/VLWChatSDKHelper';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer } from '@/net/loginData';
import { whenOutdated } from '@/net/missed';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { getRefreshes, type Refreshes } from './refreshes';
import { shopHelper } from './shopHelper';
import './shop_item';
import './shop_item1';
import './shop_item2';
import { getArticles, getShopTabs, type ShopTab } from './shopTabs';

/** Its goods come at fixed times, which a note tells. */
const FIXED_REFRESH = 15;

/** All shops for the game's currencies: their main tabs, the shops behind each, and the goods of one. */
@component('shopPrefab')
@ofPlayer
export class shopPrefab extends FullScreen {
  static curMainId = 0;
  static curShopId = 0;

  private selectShopId = 0;
  private tabs: readonly ShopTab[] = [];
  /** Why a refresh can't be paid; a text key. */
  private refusal = '';

  static show(shopId: number): void {
    openScreen<shopPrefab>('mainScene/prefabs/shopPrefab/shopPrefab', 'TopFullScreen', shopId);
  }

  /** The shop to begin with. */
  setShopID(shopId: number): void {
    this.selectShopId = shopId;
  }

  setData(shopId: number): void {
    this.setShopID(shopId);
  }

  onLoad(): void {
    Invoke.Event.on(Event.shopSwitchMainTab, this.onMainTab, this);
    Invoke.Event.on(Event.shopSwitchSubTab, this.onShopTab, this);
    Invoke.Event.on(Event.ShopInfoChange, this.onInfoChange, this);
  }

  start(): void {
    this.chooseFirst();
    this.$ui._mainTabs.$ScrollViewE.setScrollviewDatas(this.tabs);
    this.showShopTabs();
    this.fetch();
    this.schedule(this.showRefreshes, 1);
    whenOutdated(this, this.fetch);
    VLWChatSDKHelper.specialNodeRightSapce(this.$ui._refresh);
  }

  private chooseFirst(): void {
    this.tabs = getShopTabs();
    const wanted = this.tabs.find(({ group }) => group.includes(this.selectShopId));
    const tab = wanted ?? this.tabs[0];
    shopPrefab.curMainId = tab?.id ?? 0;
    shopPrefab.curShopId = wanted ? this.selectShopId : (tab?.group[0] ?? 0);
    this.selectShopId = 0;
  }

  private get shops(): readonly number[] {
    return this.tabs.find(({ id }) => id === shopPrefab.curMainId)?.group ?? [];
  }

  private onMainTab(): void {
    if (!this.shops.includes(shopPrefab.curShopId)) shopPrefab.curShopId = this.shops[0] ?? 0;
    this.$ui._mainTabs.$ScrollViewE.refresh();
    this.showShopTabs();
    this.fetch();
  }

  private onShopTab(): void {
    this.$ui._shopTabs.$ScrollViewE.refresh();
    this.fetch();
  }

  /** A shop alone needs no tab, and its goods get the room. */
  private showShopTabs(): void {
    const { _shopTabs, _shopTabsBg, _goods } = this.$ui;
    const shops = this.shops.length > 1 ? this.shops : [];
    _shopTabs.$ScrollViewE.setScrollviewDatas(shops);
    _shopTabs.$ScrollViewE.refresh();
    _shopTabs.$ScrollViewE.scrollToIndex(shops.indexOf(shopPrefab.curShopId));
    _shopTabsBg.active = shops.length > 0;
    _goods.getComponent(Widget)!.top = shops.length > 0 ? 64 : 8;
  }

  private fetch(): void {
    const shopId = shopPrefab.curShopId;
    if (!shopId) return;
    // What is known of it; nothing of the last shop may stay under this tab.
    this.showShop();
    const ask = (): void =>
      shopHelper.getshoplist(shopId, () => {
        if (this.node.isValid && shopId === shopPrefab.curShopId) this.showShop();
      });
    // Who looks through the tabs isn't kept longer than that takes.
    connectorHelper.freely(ask);
  }

  private onInfoChange(shopId: number): void {
    if (shopId !== shopPrefab.curShopId) return;
    this.showGoods();
    this.showRefreshes();
  }

  private showShop(): void {
    this.showGoods();
    this.$ui._goods.$ScrollViewE.refreshScrollview();
    this.showRefreshes();
    const coins = Invoke.Config.getRowAttr('comShopConfig', 'id', shopPrefab.curShopId, 'show_coin', true, true) || [];
    const { _itemNum1, _itemNum2 } = this.$ui;
    const shown = coins.length > 1 ? [coins[1], coins[0]] : coins;
    countItems(
      _itemNum1,
      _itemNum2,
      shown.map((id) => ({ id })),
    );
  }

  private showGoods(): void {
    const { curShopId } = shopPrefab;
    const isKnown = shopHelper.getShopInfo(curShopId) !== undefined;
    this.$ui._goods.$ScrollViewE.setScrollviewDatas(isKnown ? getArticles(curShopId) : []);
  }

  // ---- Refreshing

  @isComponentValid()
  private showRefreshes(): void {
    const refreshes = getRefreshes(shopPrefab.curShopId);
    this.$ui._refresh.active = Boolean(refreshes);
    if (!refreshes) return;
    const { _refresh, _free, _pay, _freeTimeOut, _lab5Refresh } = this.$ui;
    _refresh.active = refreshes.freeMax + refreshes.paidMax > 0;
    _free.active = refreshes.free > 0;
    _pay.active = refreshes.free === 0;
    _lab5Refresh.active = shopPrefab.curShopId === FIXED_REFRESH;
    _freeTimeOut.active = !_lab5Refresh.active && refreshes.wait > 0;
    if (_refresh.active) this.writeRefreshes(refreshes);
  }

  private writeRefreshes({ free, freeMax, wait, paid, paidMax, cost }: Refreshes): void {
    const { _labFree, _labTimeOut, _labPaid, _imgCost, _labCost } = this.$ui;
    _labFree.$Label.string = `${free}/${freeMax}`;
    _labTimeOut.$Label.string = TimeTool.getStrHHmmss(wait);
    _labPaid.$Label.string = `${paid}/${paidMax}`;
    _labCost.$Label.string = `${cost?.num ?? 0}`;
    if (cost) showItemPicture(_imgCost.$Sprite, cost.id, true);
    const isShort = cost !== undefined && Invoke.Bag.getPropertyCount(cost.id) < cost.num;
    this.refusal = paid === 0 ? '3_common9' : isShort ? '3_common6' : '';
  }

  _onBtnFreeRefreshTouchEnd(): void {
    shopHelper.resShopList(shopPrefab.curShopId, () => touchInput.holdBack(this.$ui._refresh));
  }

  _onBtnPayRefreshTouchEnd(): void {
    if (this.refusal) TooltipText.i18nShow(this.refusal);
    else this._onBtnFreeRefreshTouchEnd();
  }
}
