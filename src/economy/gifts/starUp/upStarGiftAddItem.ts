import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.upStarGiftItem_update]: [heroId: number];
  }
}

interface Candidate {
  id: number;
  /** 1 if the player has it. */
  isGet: number;
}

/** A unit to choose; a long press explains it. The list adds which one is chosen. */
@component('upStarGiftAddItem')
export class upStarGiftAddItem extends DizaView<Candidate, number> {
  protected show({ id, isGet }: Candidate): void {
    const { _itemIconPrefab, _img_select, _img_mask } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ id });
    _img_select.active = id === this.other;
    _img_mask.active = !isGet;
  }

  _onTouchLong(): void {
    itemInfoPrefab.show({ id: this.data!.id, idAlias: '' });
  }

  _onTouchEnd(): void {
    const { id, isGet } = this.data!;
    if (isGet) Invoke.Event.emit(EventKeyEnum.upStarGiftItem_update, id);
    else TooltipText.i18nShow('7_activity17');
  }
}
