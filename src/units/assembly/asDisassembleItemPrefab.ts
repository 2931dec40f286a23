import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import '../cells/heroItemPrefab';
import type { HeroRecord } from '../data/HeroRecord';
import { levelOf } from '../data/heroGrowth';
import { restrictionOf } from '../growth/materials';

/** What the cells share with their screen. */
export interface UnitChoice {
  isChosen(unit: HeroRecord): boolean;
  tap(unit: HeroRecord): void;
}

/** A unit that can be taken apart. A mask lies over those that others hold. */
@component('asDisassembleItemPrefab')
export class asDisassembleItemPrefab extends DizaView<HeroRecord, UnitChoice> {
  protected show(unit: HeroRecord): void {
    const { _heroItemPrefab, _img_gou, _img_mask, _img_lock } = this.$ui;
    const { id, skin, star, idAlias } = unit;
    // Nobody is asked before those who fight for the main line are taken apart.
    _heroItemPrefab.$heroItemPrefab.setData({ id, skin, star, lv: levelOf(unit), idAlias, isShowQueue: true });
    _img_gou.active = Boolean(this.other?.isChosen(unit));
    const restriction = restrictionOf(unit);
    _img_mask.active = restriction !== null && restriction !== 'locked';
    _img_lock.active = restriction === 'locked';
  }

  _onTouchEnd(): void {
    if (this.data) this.other?.tap(this.data);
  }
}
