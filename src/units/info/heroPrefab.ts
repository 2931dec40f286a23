import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, TOGGLED } from '@/engine';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { useTabs } from '@/ui/widgets/tabs';
import { RACES } from '@/units/hub/unitFilters';
import '../cells/heroItem';
import { heroDataHelper } from '../data/heroDataHelper';

/** The tabs: what the player owns, and all that there is. */
type Shelf = 'own' | 'atlas';

/** All units, each with the way to what is known about it. */
@component('heroPrefab')
export class heroPrefab extends FullScreen {
  private shelf: Shelf = 'own';
  private race = 0;

  /** To be given before the screen starts. */
  setData(shelf: Shelf): void {
    this.shelf = shelf;
  }

  start(): void {
    for (const race of RACES) this.$ui[`_toggleRace_${race}`].on(TOGGLED, () => this.filter(race));
    useTabs(this.$ui._tabs, this.shelf, (name) => this.open(name as Shelf));
    Invoke.Event.on(EventKeyEnum.change_bag_heroList, () => this.updateUI(), this);
  }

  private filter(race: number): void {
    this.race = race;
    this.updateUI();
    this.$ui._scrollview.$ScrollViewE.refreshScrollview();
  }

  private open(shelf: Shelf): void {
    this.shelf = shelf;
    this.filter(this.race);
  }

  updateUI(): void {
    const wanted = { selectRace: this.race ? [this.race] : [], selectJob: [] };
    const entries = this.shelf === 'own' ? heroDataHelper.getHeroList(wanted) : heroDataHelper.getHandbookList(wanted);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(entries, wanted);
    this.$ui._labEmpty.active = entries.length === 0;
  }

  _onBtnStarHallTouchEnd(): void {
    openScreen('mainScene/prefabs/starHall/starHall', 'TopFullScreen');
  }
}
