import { component } from '@/engine';
import { ActivityTag, ActivityType as Type } from '@/timed/activityTypes';
import { FestivalHub } from '../FestivalHub';
import { FestivalTab } from '../FestivalTab';
import { FestivalTable, tabPictures } from '../FestivalTable';

export class springOutingUIManager extends FestivalTable {
  protected readonly label = '--------踏青';

  protected initActivityUICfg(): void {
    const pictures = (first: number) => tabPictures(`springOuting/${first}`, `springOuting/${first + 1}`);
    this.show(Type.exchangeActivity, 'springOuting/soLimitTimeExchange', pictures(10017));
    this.show(Type.turnTable, 'springOuting/soActivityTurntablePrefab', pictures(10015));
    this.show(Type.sevenActivity, 'springOuting/soSignPrefab', pictures(10009));
    this.show(Type.christmasSet, 'springOuting/soChristmasSetPrefab', pictures(10003));
    this.show(Type.newyearsSet, 'springOuting/soGiftSetPrefab', {
      panelPrefabComp: 'newYearsSetPrefab',
      ...pictures(10011),
    });
    this.show(Type.limitTimeGift, 'limitTimeGift/limitTimeGift2', pictures(10013));
    this.show(Type.contiCharge, 'springOuting/soContiChargePrefab', {
      panelPrefabComp: 'contiCharge',
      ...pictures(10005),
    });
    this.show(Type.activityUpStarGift, 'upStarGift/upFixStarGiftPrefab', pictures(10019));
    this.show(Type.weekGift, 'springOuting/soOpenWeekGiftPrefab', pictures(10021));
    this.show(Type.simulate, 'simulate/simulatePrefab', pictures(10013));
  }
}

/** The outings of spring. */
@component('springOutingActivities')
export class springOutingActivities extends FestivalHub {
  protected tag = ActivityTag.springOuting;
  protected readonly table = springOutingUIManager.getInstance();
}

@component('springOutingActivitiesItem')
export class springOutingActivitiesItem extends FestivalTab {}
