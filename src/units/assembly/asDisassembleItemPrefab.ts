import { component } from '@/engine';
import { battleDataHelper } from '@/player/battleDataHelper';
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
    const { id, skin, star } = unit;
    // Nobody is asked before those in teams are taken apart, unless they defend an arena.
    const isInTeam = battleDataHelper.isServing(unit.idAlias);
    _heroItemPrefab.$heroItemPrefab.setData({ id, skin, star, lv: levelOf(unit), isInTeam });
    _img_gou.active = Boolean(this.other?.isChosen(unit));
    const restriction = restrictionOf(unit);
    _img_mask.active = restriction !== null && restriction !== 'locked';
    _img_lock.active = restriction === 'locked';
  }

  _onTouchEnd(): void {
    if (this.data) this.other?.tap(this.data);
  }
}
