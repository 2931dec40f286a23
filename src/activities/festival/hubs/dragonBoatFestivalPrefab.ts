import { component } from '@/engine';
import { ActivityTag, ActivityType as Type } from '@/timed/activityTypes';
import { FestivalHub } from '../FestivalHub';
import { FestivalTab } from '../FestivalTab';
import { FestivalTable, tabPictures } from '../FestivalTable';

export class dragonBoatFestivalUIManager extends FestivalTable {
  protected readonly label = '--------端午';

  protected initActivityUICfg(): void {
    const pictures = (name: string) => tabPictures(`dragonBoatFestival/${name}_0`, `dragonBoatFestival/${name}_1`);
    this.show(Type.christmasWish, 'dragonBoatFestival/dragonBoatFestivalTaskPrefab', {
      panelPrefabComp: 'qingmingTaskPrefab',
      ...pictures('travel'),
    });
    this.show(Type.newyearsSet, 'dragonBoatFestival/dragonBoatFestivalSetPrefab', {
      panelPrefabComp: 'newYearsSetPrefab',
      ...pictures('customized'),
    });
    this.show(Type.weekGift, 'dragonBoatFestival/dragonBoatFestivalGiftPrefab', pictures('assistance'));
    this.show(Type.puzzle, 'puzzle/puzzleActivity', { i18nHelp: 'Puzzle_02', ...pictures('eye') });
  }
}

/** The festival of the dragon boats. */
@component('dragonBoatFestivalPrefab')
export class dragonBoatFestivalPrefab extends FestivalHub {
  protected tag = ActivityTag.dragonBoatFestival;
  protected readonly table = dragonBoatFestivalUIManager.getInstance();
}

@component('dragonBoatFestivalTabItemPrefab')
export class dragonBoatFestivalTabItemPrefab extends FestivalTab {}
