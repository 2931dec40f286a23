import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import type { TurntableCellData } from './openServerTrunTableHelper';

const WON = 152;

/** A prize of the round; the first one is the grand prize. */
@component('openServerTrunTableItemPrefab')
export class openServerTrunTableItemPrefab extends DizaView<TurntableCellData> {
  protected show({ item, left }: TurntableCellData): void {
    const isWon = left === 0;
    const { _itemIconPrefab, _tick, _grand } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ ...item, isClickShowInfo: true });
    _itemIconPrefab.opacity = isWon ? WON : 255;
    _tick.active = isWon;
    _grand.active = this.index === 0;
  }
}
