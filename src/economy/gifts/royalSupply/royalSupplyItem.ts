import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import '@/bag/itemIconPrefab';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import '@/ui/effects/ColorAssembler2D';
import { DizaView } from '@/ui/screens/DizaView';
import { royalSupplyHelper, type SupplyDay } from './royalSupplyHelper';

const LOOKS = [
  { outline: '#395bb5', colors: ['#fafefe', '#fafefe', '#c1fffc', '#c1fffc'] },
  { outline: '#b76444', colors: ['#ffffff', '#ffffff', '#fff7c1', '#fff7c1'] },
] as const;

/** A day of a supply; a tap claims what is due, or explains it. */
@component('royalSupplyItem')
export class royalSupplyItem extends DizaView<SupplyDay> {
  protected show({ id, days, drop }: SupplyDay): void {
    const { _bg1, _bg2, _labDay, _itemIconPrefab, _claimed, _claimable } = this.$ui;
    _bg1.active = id === 1;
    _bg2.active = id !== 1;
    const { outline, colors } = LOOKS[id === 1 ? 0 : 1];
    _labDay.$LabelOutline.color = hex(outline);
    _labDay.$ColorAssembler2D.colors = colors.map(hex);
    _labDay.$i18nLabel.init('8_royalSupply_1', [days]);
    _itemIconPrefab.$itemIconPrefab.setData(drop[0]);
    _claimed.active = royalSupplyHelper.getDataByRoyalSupplyId(id).receiveDay >= days;
    _claimable.active = this.isDue;
  }

  private get isDue(): boolean {
    const { id, days } = this.data!;
    return royalSupplyHelper.chkRoyalSupplyRedTabItem({ id, day: days }) === 1;
  }

  _onTouchEnd(): void {
    if (this.isDue) royalSupplyHelper.receiveRoyalSupply({ id: this.data!.id }, (rewards) => this.onClaimed(rewards));
    else this.explain();
  }

  _onTouchLong(): void {
    this.explain();
  }

  private onClaimed(getItemList: Parameters<typeof getItems.show>[0]['getItemList']): void {
    getItems.show({ getItemList });
    Invoke.Event.emit(EventKeyEnum.royalSupplyPrefab_update);
  }

  private explain(): void {
    const [item] = this.data!.drop;
    if (item) itemInfoPrefab.show({ id: item.id, idAlias: '' });
  }
}
