import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import type { ExperimentTypeInfo } from './reserchHelper';

interface TypeBar {
  selected: number;
  choose(index: number): void;
  explain(type: ExperimentTypeInfo): void;
}

/** A field of research: a tap selects it, a longer press explains it. */
@component('reserchTypePrefab')
export class reserchTypePrefab extends DizaView<ExperimentTypeInfo, TypeBar> {
  protected show({ item, unlock }: ExperimentTypeInfo): void {
    const { _itemIconPrefab, _select, _common_mask } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ id: item });
    _select.active = this.index === this.other?.selected;
    _common_mask.active = unlock;
  }

  _onTouchEnd(): void {
    this.other?.choose(this.index);
  }

  _onTouchLong(): void {
    if (this.data) this.other?.explain(this.data);
  }
}
