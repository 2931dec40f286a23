import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { enemiesOf } from '../hub/teamUnits';
import type { LevelEntry } from './pveForgottenLandHelper';

const STARS = [1, 2, 3];

/** What all levels of the list share. */
export interface LevelList {
  selected: number;
  select(lev: number): void;
}

/** A level with its stars and enemies. */
@component('pveForgottenLandItem')
export class pveForgottenLandItem extends DizaView<LevelEntry, LevelList> {
  protected show({ lev, star, unit_id, isOpen }: LevelEntry): void {
    const { _labName, _select, _locked, _scrollviewHero } = this.$ui;
    _labName.$i18nLabel.init('13_pveSpaceWarp10', [lev]);
    for (const place of STARS) this.$ui[`_star_${place}`].active = star >= place;
    _select.active = this.other?.selected === lev;
    _locked.active = !isOpen;
    _scrollviewHero.$ScrollViewE.initScrollview(enemiesOf(unit_id), 'itemIconPrefab');
  }

  _onBtn_clickTouchEnd(): void {
    if (this.data) this.other?.select(this.data.lev);
  }
}
