import { DIAMOND, GOLD } from '@/core/currency';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { openScreen, openWanted } from '@/ui/screens/openScreen';
import { useTabs } from '@/ui/widgets/tabs';
import { BagType } from './itemKinds';
import './bagItem';
import { sortListByBagType } from './bagOrder';
import { rememberChipCompound } from './bagRedHelper';
import './bagSales';
import './itemNum';
import { useItems } from './useItems';

const CHIP_COMPOUND = 'mainScene/prefabs/CardDetails/cardChip/cardChipCompoundPrefab';

/** Everything that the player owns, tab by tab, and the way to whatever can be done with it. */
@component('bagPrefab')
export class bagPrefab extends Diza {
  private bagType: number = BagType.use;

  start(): void {
    const { _itemNumGold, _itemNumDiamond, _btnChipCompound, _tabs } = this.$ui;
    Invoke.Event.on(EventKeyEnum.change_bag, this.onBagChange, this);
    Invoke.Event.on(EventKeyEnum.bagPrefab_CloseEvent, this._onBtnBackTouchEnd, this);
    _itemNumGold.$itemNum.setData({ id: GOLD });
    _itemNumDiamond.$itemNum.setData({ id: DIAMOND });
    const dots = { [BagType.piece]: Red.BagPieceEnableUse, [BagType.chip]: Red.BAGCHIPCOMPOUND };
    for (const [tab, red] of Object.entries(dots)) _tabs.getChildByName(tab)!.$Reminder.refreshReminder(red);
    _btnChipCompound.$Reminder.refreshReminder(Red.BAGCHIPCOMPOUND, '');
    useTabs(_tabs, `${BagType.use}`, (name) => this.switchListByBagType(Number(name)));
    this.bringTabs();
  }

  switchListByBagType(bagType: number): void {
    this.bagType = bagType;
    const { _btnBatchUse, _btnPieceCom, _btnChipCompound, _items } = this.$ui;
    _btnBatchUse.active = bagType === BagType.use;
    _btnPieceCom.active = bagType === BagType.piece;
    _btnChipCompound.active = bagType === BagType.chip;
    this.showItems();
    _items.$ScrollViewE.refreshScrollview();
  }

  private showItems(): void {
    const list = sortListByBagType(Invoke.Bag.GetItemListByBagType(this.bagType), this.bagType);
    this.$ui._items.$ScrollViewE.setScrollviewDatas(list);
    this.$ui._labEmpty.active = list.length === 0;
  }

  private onBagChange(): void {
    if (this.$ui._item.active) this.showItems();
  }

  /** They slide in one after another. */
  private bringTabs(): void {
    const tabs = this.$ui._tabs.children.filter(({ active }) => active);
    for (const [order, tab] of tabs.entries()) {
      const { x } = tab;
      tab.x = x - 100;
      tween(tab)
        .delay(0.1 * order)
        .to(0.2, { x })
        .start();
    }
  }

  // ---- Buttons

  _onBtnBatchUseTouchEnd(): void {
    const { useList } = Invoke.Bag.getItemUseBatchInfo();
    if (useList.length === 0) TooltipText.i18nShow('backpack_3');
    else if (Invoke.Bag.isNotTipItemUseBatch()) useItems({ useList });
    else openScreen('mainScene/prefabs/bagPrefab/itemUseBatch', 'Canvas');
  }

  _onBtnPieceComTouchEnd(): void {
    const { pieceList, useList } = Invoke.Bag.getHeroPieceUseList();
    if (pieceList.length === 0) TooltipText.i18nShow('backpack_4');
    else if (Invoke.Card.tipHeroBagFull(1)) return;
    else if (Invoke.Bag.isNotTipUseHeroPieceCom()) useItems({ useList });
    else openScreen('mainScene/prefabs/bagPrefab/pieceCom', 'Canvas');
  }

  _onBtnChipCompoundTouchEnd(): void {
    rememberChipCompound();
    openWanted(CHIP_COMPOUND, 'Canvas');
  }

  _onBtnResourcesTouchEnd(): void {
    openScreen('mainScene/prefabs/bagPrefab/bagResources', 'Canvas');
  }

  _onBtnSalesTouchEnd(): void {
    this.switchSales(true);
  }

  _onBtnSalesCancelTouchEnd(): void {
    this.switchSales(false);
    this.showItems();
  }

  private switchSales(isSelling: boolean): void {
    this.$ui._item.active = !isSelling;
    this.$ui._sales.active = isSelling;
  }

  _onBtnHomeTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.switch_main, 'home');
  }

  _onBtnBackTouchEnd(): void {
    this.node.destroy();
  }
}
