import { component } from '@/engine';
import { showLevel } from '@/units/cells/showLevel';
import { showUnitArt } from '@/units/cells/showUnitArt';
import { UnitCard } from '@/units/cells/UnitCard';
import { UNIT_REDS } from '@/units/cells/unitReds';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/player/Reminder';
import { tellUnits } from '../unitNews';

declare module '@/engine/core/node' {
  interface Node {
    readonly $varkonItem: varkonItem;
  }
}

/** A unit in the hub's list. */
export interface ListedUnit extends HeroRecord {
  /** It is lent, until that moment of the server's clock. */
  c_isTry?: boolean;
  c_try_endTime?: number;
  select?: boolean;
  nIndex?: number;
}

/** A unit's small card: in a list a tap selects it. The prefab of the same name has it as `UnitCell`. */
@component('varkonItem')
export class varkonItem extends UnitCard<ListedUnit> {
  private get isListed(): boolean {
    return this.datas.length > 0;
  }

  protected show(unit: ListedUnit): void {
    const { _img_select_bg, _labLv, _imgLock, _imgTry } = this.$ui;
    showUnitArt(this.$ui, unit.id, unit.skin);
    showLevel(_labLv, unit);
    this.showStar(unit.star);
    _img_select_bg.active = this.isListed && Boolean(unit.select);
    _imgLock.active = Boolean(unit.lock);
    _imgTry.active = Boolean(unit.c_isTry);
    this.refreshReminder();
  }

  refreshReminder(): void {
    const { $Reminder } = this.node;
    if (this.isListed && this.data && !this.data.c_isTry) $Reminder.refreshReminder(UNIT_REDS, this.data.idAlias);
    else $Reminder.removeReminder();
  }

  _onTouchEnd(): void {
    if (this.isListed && this.data) tellUnits('updateSelectHeroScollView', this.data.idAlias);
  }
}
