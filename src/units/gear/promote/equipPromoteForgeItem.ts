import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { EquipRecord } from '@/units/gear/equipData';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import type { ChosenPiece } from './ForgeChoice';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.EQUIPPROMOTEFORGE]: [idAlias: string];
  }
}

/** A piece, or a stack of them, that forging can use up. */
@component('equipPromoteForgeItem')
export class equipPromoteForgeItem extends DizaView<EquipRecord, readonly ChosenPiece[]> {
  protected show({ id, idAlias, num }: EquipRecord): void {
    const { _itemIconPrefab, _img_select, _labSelectCount } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ id, idAlias, num });
    const chosen = this.other?.find((one) => one.idAlias === idAlias);
    _img_select.active = _labSelectCount.active = chosen !== undefined;
    _labSelectCount.$Label.string = chosen ? `${chosen.num}/` : '';
  }

  _onTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.EQUIPPROMOTEFORGE, this.data!.idAlias);
  }
}
