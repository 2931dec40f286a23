import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, TOGGLED } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { JOBS, RACES } from './unitFilters';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.VARKONUPDATELISTSEL]: [what: 'setSelectRace' | 'setSelectJob', kind: number];
  }
}

/** Chooses the race of the units in the list; the jobs fold out below. */
@component('varkonSelectRacePrefab')
export class varkonSelectRacePrefab extends Diza {
  private job = 0;

  start(): void {
    const choose = (what: 'setSelectRace' | 'setSelectJob', kind: number) => () =>
      Invoke.Event.emit(EventKeyEnum.VARKONUPDATELISTSEL, what, kind);
    for (const race of RACES) this.$ui[`_toggleRace_${race}`].on(TOGGLED, choose('setSelectRace', race));
    for (const job of JOBS) {
      this.$ui[`_toggle_job${job}`].on(TOGGLED, () => {
        this.job = job;
        choose('setSelectJob', job)();
      });
    }
    this.unfold(false);
  }

  /** Folded in, the chosen job stays in sight on the button. */
  private unfold(isOpen: boolean): void {
    const { _jobbg, _toggleGroupJob, _imgOpen, _imgJob } = this.$ui;
    _jobbg.active = _toggleGroupJob.active = isOpen;
    _imgJob.active = !isOpen && this.job > 0;
    _imgOpen.active = !_imgJob.active;
    _imgOpen.angle = isOpen ? 180 : 0;
    if (_imgJob.active) Invoke.Loader.loadSpriteFrame(`$bundleRes/public/preload/job/${this.job}`, _imgJob.$Sprite);
  }

  _onBtnOpenTouchEnd(): void {
    this.unfold(!this.$ui._jobbg.active);
  }
}
