import { component } from '@/engine';
import { ActivityTag, ActivityType as Type } from '@/timed/activityTypes';
import { FestivalHub } from '../FestivalHub';
import { FestivalTab } from '../FestivalTab';
import { FestivalTable, tabPictures } from '../FestivalTable';

export class labourDayUIManager extends FestivalTable {
  protected readonly label = '--------五一';

  protected initActivityUICfg(): void {
    const pictures = (name: string) => tabPictures(`labourDay/${name}_0`, `labourDay/${name}_1`);
    this.show(Type.newyearsSet, 'labourDay/labourDaySetPrefab', pictures('set'));
    this.show(Type.christmasWish, 'christmas/christmasWishPrefab', pictures('wish'));
    this.show(Type.christmasSet, 'christmas/christmasSetPrefab', pictures('chip'));
    this.show(Type.contiCharge, 'labourDay/lbContiChargePrefab', pictures('charge'));
    this.show(Type.limitTimeRecharge, 'limitTimeRecharge/limitTimeRechargePrefab', pictures('recharge'));
  }
}

/** The festival of work. */
@component('labourDayPrefab')
export class labourDayPrefab extends FestivalHub {
  protected tag = ActivityTag.labourDay;
  protected readonly table = labourDayUIManager.getInstance();
}

@component('labourDayTabItemPrefab')
export class labourDayTabItemPrefab extends FestivalTab {}
