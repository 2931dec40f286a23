import { component } from '@/engine';
import { ActivityTag, ActivityType as Type } from '@/timed/activityTypes';
import { FestivalHub } from '../FestivalHub';
import { FestivalTab } from '../FestivalTab';
import { FestivalTable } from '../FestivalTable';

export class anniversaryUIManager extends FestivalTable {
  protected readonly label = '--------周年庆';

  protected initActivityUICfg(): void {
    this.show(Type.diaConsume, 'aniversary/anniversaryDiaConsumePrefab', {
      panelPrefabComp: 'BlackFiveDiaConsumePrefab',
    });
    this.show(Type.christmasWish, 'aniversary/anniversaryTaskPrefab', { panelPrefabComp: 'qingmingTaskPrefab' });
    this.show(Type.puzzle, 'puzzle/puzzleActivity', { i18nHelp: 'Puzzle_02' });
    this.show(Type.limitTimeGift1, 'summer/summerGiftConfig');
    this.show(Type.limitTimeRecharge, 'aniversary/anniversaryRechargePrefab', {
      panelPrefabComp: 'limitTimeRechargePrefab',
    });
    this.show(Type.capsuleToys, 'aniversary/anniversaryToysPrefab', { panelPrefabComp: 'HalloweenDayPrefab' });
    this.show(Type.limitWarOrder, 'aniversary/anniversaryWarOrderPrefab', { panelPrefabComp: 'limitWarOrderPrefab' });
  }
}

/** The anniversary of the game. */
@component('anniversaryPrefab')
export class anniversaryPrefab extends FestivalHub {
  protected tag = ActivityTag.Anniversary;
  protected readonly table = anniversaryUIManager.getInstance();
}

@component('anniversaryTabItemPrefab')
export class anniversaryTabItemPrefab extends FestivalTab {}
