import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import type { BigPool } from './activityTurntableHelper';

export interface WheelSlot {
  /** For big rewards, which the player chooses. */
  pool?: BigPool;
  item?: ItemAmount | undefined;
}

/** A place of the wheel; a tap on that of a big reward leads to the choice. */
@component('activityTurntableItemPrefab')
export class activityTurntableItemPrefab extends DizaView<WheelSlot, (pool: BigPool) => void> {
  protected show({ pool, item }: WheelSlot): void {
    const { _itemIconPrefab, _jia, _big } = this.$ui;
    _big.active = pool !== undefined;
    _jia.active = !item;
    _itemIconPrefab.active = item !== undefined;
    if (item) _itemIconPrefab.$itemIconPrefab.setData({ ...item, isClickShowInfo: !pool });
  }

  _onTouchEnd(): void {
    const { pool } = this.data ?? {};
    if (pool) this.other!(pool);
  }
}
