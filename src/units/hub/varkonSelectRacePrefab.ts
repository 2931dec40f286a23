import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, TOGGLED } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { JOBS, RACES } from './unitFilters';

/** Chooses the race of the units in the list; the jobs fold out below. */
@component('varkonSelectRacePrefab')
export class varkonSelectRacePrefab extends Diza {
  start(): void {
    const choose = (what: string, kind: number) => () =>
      Invoke.Event.emit(EventKeyEnum.VARKONUPDATELISTSEL, what, kind);
    for (const race of RACES) this.$ui[`_toggleRace_${race}`]!.on(TOGGLED, choose('setSelectRace', race));
    for (const job of JOBS) this.$ui[`_toggle_job${job}`]!.on(TOGGLED, choose('setSelectJob', job));
    this.unfold(false);
  }

  private unfold(isOpen: boolean): void {
    const { _jobbg, _toggleGroupJob, _imgOpen } = this.$ui;
    _jobbg.active = _toggleGroupJob.active = isOpen;
    _imgOpen.angle = isOpen ? 180 : 0;
  }

  _onBtnOpenTouchEnd(): void {
    this.unfold(!this.$ui._jobbg.active);
  }
}
