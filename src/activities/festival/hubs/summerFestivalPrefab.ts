import { component } from '@/engine';
import { ActivityTag, ActivityType as Type } from '@/timed/activityTypes';
import { FestivalHub } from '../FestivalHub';
import { FestivalTab } from '../FestivalTab';
import { FestivalTable, tabPictures } from '../FestivalTable';

export class summerFestivalUIManager extends FestivalTable {
  protected readonly label = '-------- 夏日';

  protected initActivityUICfg(): void {
    const pictures = (name: string) => tabPictures(`summer/${name}_0`, `summer/${name}_1`);
    this.show(Type.exchangeActivity, 'summer/summerExchangePrefab', {
      panelPrefabComp: 'limitTimeExchange',
      styleType: 1,
      ...pictures('exchange'),
    });
    this.show(Type.exchangeActivity, 'summer/summerExchangePrefab1', {
      panelPrefabComp: 'exchangePrefab',
      styleType: 2,
      ...pictures('exchang'),
    });
    this.show(Type.training, 'summer/summerPlotChallenge', {
      i18nHelp: 'train_challenge_help_tip',
      ...pictures('training'),
    });
    this.show(Type.limitTimeGift1, 'summer/summerGiftConfig', pictures('gift'));
  }
}

/** The summer festival. */
@component('summerFestivalPrefab')
export class summerFestivalPrefab extends FestivalHub {
  protected tag = ActivityTag.summerFestival;
  protected readonly table = summerFestivalUIManager.getInstance();
}

@component('summerFestivalTabItemPrefab')
export class summerFestivalTabItemPrefab extends FestivalTab {}
