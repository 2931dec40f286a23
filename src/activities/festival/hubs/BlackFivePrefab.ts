import { component } from '@/engine';
import { ActivityTag, ActivityType as Type } from '@/timed/activityTypes';
import { FestivalHub } from '../FestivalHub';
import { FestivalTab } from '../FestivalTab';
import { FestivalTable } from '../FestivalTable';

export class BlackFiveUIManager extends FestivalTable {
  protected readonly label = '--------黑五';

  protected initActivityUICfg(): void {
    this.show(Type.diaConsume, 'BlackFive/BlackFiveDiaConsumePrefab');
    this.show(Type.diaInvest, 'BlackFive/BlackFiveDiaInvestPrefab');
    this.show(Type.newyearsSet, 'BlackFive/BlackFiveSetPrefab', { panelPrefabComp: 'newYearsSetPrefab' });
    this.show(Type.diaRecharge, 'BlackFive/BlackFiveFirstPrefab');
  }
}

/** The days of sales at the end of November. */
@component('BlackFivePrefab')
export class BlackFivePrefab extends FestivalHub {
  protected tag = ActivityTag.BlackFive;
  protected readonly table = BlackFiveUIManager.getInstance();
}

@component('BlackFiveTabItemPrefab')
export class BlackFiveTabItemPrefab extends FestivalTab {}
