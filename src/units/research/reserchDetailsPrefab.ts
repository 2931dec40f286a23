import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import '@/bag/itemIconPrefab';
import '@/bag/needNum';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { PopupView } from '@/ui/screens/Popup';
import { reserchDetailScrollviewPrefab } from './reserchDetailScrollviewPrefab';
import { chances, reserchHelper } from './reserchHelper';

interface ResearchDetails {
  /** The item that stands for the field. */
  id: number;
  item_rand: readonly number[];
  /** Set for the field itself; otherwise this is about an experiment that runs. */
  type?: number;
  finishTime?: number;
  tableId?: number;
}

/** What a field of research can yield; experiments that run can be completed at once. */
@component('reserchDetailsPrefab')
export class reserchDetailsPrefab extends PopupView<ResearchDetails> {
  private _costData: ItemAmount | undefined;

  protected show({ id, item_rand, type }: ResearchDetails): void {
    const { _itemIconPrefab, _itemName, _itemDescrip, _moneyLayer } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ id });
    _itemName.$i18nLabel.init(Invoke.Bag.GetNameById(id));
    _itemName.$Label.color = hex(Invoke.Bag.GetColorValueById(id, true));
    _itemDescrip.$i18nLabel.init(Invoke.Bag.GetItemText(id) ?? '');
    _moneyLayer.active = !type;
    for (const [k, chance] of chances(item_rand).entries()) {
      this.$ui[`_output${k}`].getComponent(reserchDetailScrollviewPrefab)!.setData(k, chance);
    }
    if (type) return;
    this.schedule(this.showPrice, 1);
    this.showPrice();
  }

  /** It falls with the time that is left; what is done costs nothing, and is collected on the map. */
  private showPrice(): void {
    const remaining = ((this.data!.finishTime ?? 0) - Invoke.userData.getServerTime()) / 1000;
    if (remaining <= 0) {
      this.node.destroy();
      return;
    }
    const [price] = reserchHelper.getCompleteCost(remaining);
    if (price && price.num !== this._costData?.num) this.$ui._needNum.$needNum.setData(price);
    this._costData = price;
  }

  _onBtnCompleteTouchEnd(): void {
    if (this._costData && !Invoke.Bag.isHaveNeed([this._costData])) TooltipText.i18nShow('4_wish23');
    else reserchHelper.quick({ tableId: this.data!.tableId! }, ({ result }) => this.completed(result?.itemArr));
  }

  private completed(gains: ItemAmount[] | undefined): void {
    getItems.show({ getItemList: gains });
    Invoke.Event.emit(EventKeyEnum.RESERCH_REFRESH);
    this.close();
  }

  @isComponentValid()
  private close(): void {
    this.node.destroy();
  }
}
