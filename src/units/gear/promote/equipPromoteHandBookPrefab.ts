import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, TOGGLED } from '@/engine';
import { inFront } from '@/ui/screens/inFront';
import './equipPromoteHandBookItem';
import { PromotePanel } from './PromotePanel';
import { PLACES } from './places';

/** All kinds of equipment by their place, beginning with the one that is being developed. */
@component('equipPromoteHandBookPrefab')
export class equipPromoteHandBookPrefab extends PromotePanel {
  /** The place that is shown, and the kind in its list; −1 for the one that the panel was given. */
  itemEquipPos = 1;
  itemEquipIndex = -1;

  start(): void {
    for (const pos of PLACES) this.$ui[`_toggle${pos}`].on(TOGGLED, () => this.turnTo(pos));
    Invoke.Event.on(EventKeyEnum.EQUIPPROMOTEHANDBOOK, inFront(this, this.choose), this);
    super.start();
  }

  private turnTo(pos: number): void {
    if (pos === this.itemEquipPos) return;
    this.itemEquipPos = pos;
    this.choose(0);
    this.$ui._scrollview.$ScrollViewE.refreshScrollview();
  }

  private choose(index: number): void {
    this.itemEquipIndex = index;
    this.updateUI();
  }

  protected show({ id: given }: { id: number }): void {
    const { Bag, equipData } = Invoke;
    if (this.itemEquipIndex < 0) this.itemEquipPos = Bag.GetEquipPosById(given) ?? 1;
    const kinds = equipData.getEquipHandBookByPos(this.itemEquipPos);
    if (this.itemEquipIndex < 0) this.itemEquipIndex = kinds.findIndex(({ id }) => id === given);
    const row = kinds[this.itemEquipIndex];
    if (!row) return;
    const { _txt_attr, _img_bfAttr2, _scrollview } = this.$ui;
    this.$ui[`_toggle${this.itemEquipPos}`].$Toggle.isChecked = true;
    this.showName(row.id);
    const attributes = equipData.getEquipBaseProperty(row);
    _txt_attr.$i18nLabel.init('10_equipPromote_10006', equipData.createBaseEquipAttr(attributes));
    _img_bfAttr2.active = attributes.length >= 2;
    _scrollview.$ScrollViewE.setScrollviewDatas(kinds, this.itemEquipIndex);
  }
}
