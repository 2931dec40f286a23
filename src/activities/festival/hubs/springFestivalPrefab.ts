import { DIAMOND, GOLD } from '@/core/currency';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { component } from '@/engine';
import { ActivityTag, ActivityType as Type } from '@/timed/activityTypes';
import { FestivalHub } from '../FestivalHub';
import { FestivalTab } from '../FestivalTab';
import { FestivalTable, tabPictures } from '../FestivalTable';

/** All its activities share one explanation. */
const looks = (name: string) => ({
  i18nHelp: 'activityPonsumeHelpText1',
  ...tabPictures(`springFestival/${name}_0`, `springFestival/${name}_1`),
});

export class springFestivalUIManager extends FestivalTable {
  protected readonly label = '--------春节';

  protected initActivityUICfg(): void {
    this.show(Type.sevenActivity, 'newYears/newYearsSignPrefab', looks('sign'));
    this.show(Type.turnTable, 'springFestival/sfActivityTurntablePrefab', looks('turntable'));
    this.show(Type.newyearsSet, 'newYears/newYearsSetPrefab', looks('set'));
    this.show(Type.limitTimeGift, 'springFestival/sfLimitTimeGiftPrefab', looks('gift'));
    this.show(Type.exchangeActivity, 'springFestival/sfLimitTimeExchangePrafab', {
      panelPrefabComp: 'sfLimitTimeExchangePrefab',
      ...looks('exchange'),
    });
  }
}

/** The spring festival. */
@component('springFestivalPrefab')
export class springFestivalPrefab extends FestivalHub {
  protected tag = ActivityTag.springFestival;
  protected readonly selectEvent = EventKeyEnum.limitTimeActivities_selectTab;
  protected readonly table = springFestivalUIManager.getInstance();
  protected readonly money = [GOLD, DIAMOND];
}

@component('springFestivalItemPrefab')
export class springFestivalItemPrefab extends FestivalTab {
  protected readonly selectEvent = EventKeyEnum.limitTimeActivities_selectTab;
}
