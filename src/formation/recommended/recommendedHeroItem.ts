import '@/bag/itemIconPrefab';
import type { ItemIconOptions } from '@/bag/ItemIconOptions';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.RECOMMENDEDHEROIEM]: [heroId: number];
  }
}

/** A unit to choose, for advice on how to raise it. */
@component('recommendedHeroItem')
export class recommendedHeroItem extends DizaView<ItemIconOptions & { select?: boolean }> {
  protected show(unit: ItemIconOptions & { select?: boolean }): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData(unit);
    this.$ui._imgSelect.active = Boolean(unit.select);
  }

  _onTouchEnd(): void {
    if (this.data) Invoke.Event.emit(EventKeyEnum.RECOMMENDEDHEROIEM, this.data.id);
  }
}
