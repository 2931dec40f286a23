/*
 * Shows one piece of equipment as a row with its icon, name and attributes, and offers to put it
 * on or take it off. The row's `data` is the piece and its `other` is the unit with the place. A
 * tap sends a request through cardHelper; its callback reports the changed unit and emits an
 * event, upon which the list and the gear panel draw themselves again.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { cardHelper } from '@/units/data/cardHelper';
import type { AttrEntry, EquipRecord } from '@/units/gear/equipData';
import type { WearType } from '@/units/growth/unitRequests';
import '@/bag/itemIconPrefab';
import '@/player/PropertyMgr';
import { DizaView } from '@/ui/screens/DizaView';
import { unitChanged } from '@/units/unitNews';
import type { EquipPlace } from './varkonEquipPrefab';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.VARKONUPDATEUPDATEEQUIP]:
      | [what: 'updateEquipInfomation']
      | [what: 'updateResetEquipShowUI', idAlias: string];
  }
}

const GAP = ' '.repeat(8);

/** "Attack + 120", one after another. */
function inWords(attributes: readonly AttrEntry[] = []): string {
  // The lower-cased id serves both the label and the value. The gap follows the last entry too,
  // and a missing list gives an empty text.
  const { i18n, PropertyMgr } = Invoke;
  const words = attributes.map(({ id, value }) => {
    const key = PropertyMgr.toLowerCase(id);
    return `${i18n._getLabel(PropertyMgr.getPropertyText(key))} + ${PropertyMgr.getDatasByAttrRate(key, value)}${GAP}`;
  });
  return words.join('');
}

/** A piece of equipment that the unit can put on, or wears. */
@component('varkonEquipItem')
export class varkonEquipItem extends DizaView<EquipRecord, EquipPlace> {
  protected show({ id, idAlias, num, attr, secondAttrArr, isWear }: EquipRecord): void {
    const { _itemIconPrefab, _txt_name, _txt_atr, _txt_atr2, _btn_wear, _btn_unwear } = this.$ui;
    // The count is passed on only from 2 upwards; a single piece goes without one.
    _itemIconPrefab.$itemIconPrefab.setData({ id, idAlias, num: num > 1 ? num : undefined });
    _txt_name.$i18nLabel.init(Invoke.Bag.GetNameById(id));
    _txt_atr.$i18nLabel.string = () => inWords(attr);
    _txt_atr2.$i18nLabel.string = () => inWords(secondAttrArr);
    _btn_wear.active = !isWear;
    _btn_unwear.active = Boolean(isWear);
  }

  _onBtn_wearTouchEnd(): void {
    this.wear(0);
  }

  _onBtn_unwearTouchEnd(): void {
    this.wear(1);
  }

  /**
   * Type 0 puts the piece on and 1 takes it off; both send a list with this one key.
   */
  private wear(type: WearType): void {
    const { data: piece, other } = this;
    if (!piece || !other) return;
    // Taken before the request, so the callback still names the right unit if the row has been
    // given other data meanwhile.
    const { idAlias } = other.heroInfo;
    cardHelper.wearEquip(idAlias, type, [piece.idAlias], () => {
      unitChanged(idAlias);
      Invoke.Event.emit(EventKeyEnum.VARKONUPDATEUPDATEEQUIP, 'updateResetEquipShowUI', idAlias);
    });
  }
}
