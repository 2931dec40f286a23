import { component } from '@/engine';
import { ActivityTag, ActivityType as Type } from '@/timed/activityTypes';
import { FestivalHub } from '../FestivalHub';
import { FestivalTab } from '../FestivalTab';
import { FestivalTable, tabPictures } from '../FestivalTable';

export class HalloweenUIManager extends FestivalTable {
  protected readonly label = '--------万圣';

  protected initActivityUICfg(): void {
    const pictures = tabPictures('halloween/tabBg', 'halloween/tabBgSel');
    this.show(Type.capsuleToys, 'Halloween/HalloweenDayPrefab', pictures);
    this.show(Type.christmasSet, 'Halloween/HalloweenChipPrefab', pictures);
    this.show(Type.newyearsSet, 'Halloween/HalloweenSetPrefab', { panelPrefabComp: 'newYearsSetPrefab', ...pictures });
    this.show(Type.christmasWish, 'Halloween/HalloweenTaskPrefab', {
      panelPrefabComp: 'qingmingTaskPrefab',
      ...pictures,
    });
    this.show(Type.simulate, 'simulate/simulatePrefab', { i18nHelp: 'event_simulate_arena_tips', ...pictures });
    this.show(Type.limitTimeGift1, 'summer/summerGiftConfig', pictures);
  }
}

/** The night of the ghosts. */
@component('HalloweenPrefab')
export class HalloweenPrefab extends FestivalHub {
  protected tag = ActivityTag.halloween;
  protected readonly table = HalloweenUIManager.getInstance();
}

@component('HalloweenTabItemPrefab')
export class HalloweenTabItemPrefab extends FestivalTab {}
