import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import '../cells/heroItemPrefab';
import type { HeroRecord } from '../data/HeroRecord';
import { levelOf } from '../data/heroGrowth';

export interface Choice {
  chosen: readonly string[];
  choose(idAlias: string): void;
}

/** A unit that can be chosen for the altar. */
@component('heroAltarSelectItem')
export class heroAltarSelectItem extends DizaView<HeroRecord, Choice> {
  protected show(unit: HeroRecord): void {
    const { id, skin, star, idAlias } = unit;
    this.$ui._heroItemPrefab.$heroItemPrefab.setData({ id, skin, star, idAlias, lv: levelOf(unit), isShowQueue: true });
    this.$ui._selected.active = this.other?.chosen.includes(idAlias) ?? false;
  }

  _onTouchEnd(): void {
    if (this.data) this.other?.choose(this.data.idAlias);
  }
}
