import { component } from '@/engine';
import { ActivityTag, ActivityType as Type } from '@/timed/activityTypes';
import { FestivalHub } from '../FestivalHub';
import { FestivalTab } from '../FestivalTab';
import { FestivalTable } from '../FestivalTable';

export class newYearsUIManager extends FestivalTable {
  protected readonly label = '--------元旦';

  protected initActivityUICfg(): void {
    this.show(Type.limitTimeGift1, 'summer/summerGiftConfig');
    this.show(Type.exchangeActivity, 'springFestival/sfLimitTimeExchangePrafab', {
      panelPrefabComp: 'sfLimitTimeExchangePrefab',
    });
    this.show(Type.sevenActivity, 'newYears/newYearsSignPrefab');
    this.show(Type.newyearsSet, 'newYears/newYearsSetPrefab');
  }
}

/** The new year. */
@component('newYearsPrefab')
export class newYearsPrefab extends FestivalHub {
  protected tag = ActivityTag.newyears;
  protected readonly table = newYearsUIManager.getInstance();
}

@component('newYearsTabItemPrefab')
export class newYearsTabItemPrefab extends FestivalTab {}
