import { component } from '@/engine';
import { showLevel } from '@/units/cells/showLevel';
import { showUnitArt } from '@/units/cells/showUnitArt';
import { UnitCard } from '@/units/cells/UnitCard';
import type { HeroRecord } from '@/units/data/HeroRecord';

/** Who knows which units are chosen: what the list hands to its cards. */
export interface Showcase {
  isChosen(unit: HeroRecord): boolean;
  flip(unit: HeroRecord): void;
}

/** A unit that can be put into the showcase by a tap. */
@component('personalRobotSelItem')
export class personalRobotSelItem extends UnitCard<HeroRecord> {
  private get showcase(): Showcase {
    return this.other as Showcase;
  }

  protected show(unit: HeroRecord): void {
    showUnitArt(this.$ui, unit.id, unit.skin);
    showLevel(this.$ui._labLv, unit);
    this.showStar(unit.star);
    this.node.getChildByName('selectSp')!.active = this.showcase.isChosen(unit);
  }

  _onTouchEnd(): void {
    if (!this.data) return;
    this.showcase.flip(this.data);
    this.updateUI();
  }
}
