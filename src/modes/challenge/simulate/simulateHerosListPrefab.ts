/*
 * Lists the units that belong to the current run and opens the details of one on request. The
 * popup passes the activity id along with the list, so that each row can hand it on to the details
 * popup.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import '@/units/cells/heroItemPrefab';
import { type ArenaHero, simulateHelper as arena } from './simulateHelper';
import type { simulateHerosDetailsPrefab } from './simulateHerosDetailsPrefab';

const DETAILS = 'mainScene/prefabs/ActivityPrefab/simulate/simulateHerosDetailsPrefab';

/** The units of the run. */
@component('simulateHerosListPrefab')
export class simulateHerosListPrefab extends Popup {
  private activityId = 0;

  setData(activityId: number): void {
    this.activityId = activityId;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    // A changed chip alters the skills held in the row data, so the whole list is built again.
    Invoke.Event.on(EventKeyEnum.SIMULATE_SKILL, this.updateUI, this);
    this.updateUI();
  }

  protected updateUI(): void {
    const heroes = arena.getSimulateHeroList(this.activityId);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(heroes, this.activityId);
  }
}

@component('simulateHeroListItemPrefab')
export class simulateHeroListItemPrefab extends DizaView<ArenaHero, number> {
  protected show({ id, star, level: lv }: ArenaHero): void {
    this.$ui._heroItemPrefab.$heroItemPrefab.setData({ id, star, lv, isShowName: true });
  }

  _onBtnAdjustTouchEnd(): void {
    // No mode is given, so the chips can be changed from here, unlike from the offered cards.
    openScreen<simulateHerosDetailsPrefab>(DETAILS, 'Canvas', this.data!, this.other!);
  }
}
