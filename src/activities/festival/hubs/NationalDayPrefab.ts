import { component } from '@/engine';
import { ActivityTag, ActivityType as Type } from '@/timed/activityTypes';
import { FestivalHub } from '../FestivalHub';
import { FestivalTab } from '../FestivalTab';
import { FestivalTable, tabPictures } from '../FestivalTable';

export class NationalDayUIManager extends FestivalTable {
  protected readonly label = '--------国庆';

  protected initActivityUICfg(): void {
    const pictures = tabPictures('NationDay/tabBg', 'NationDay/tabBgSel');
    this.show(Type.boosChallenge, 'boosChallenge/bossChallengePrefab', {
      i18nHelp: 'event_boss_challenge_tips',
      ...pictures,
    });
    this.show(Type.christmasWish, 'NationalDay/NationalDayTaskPrefab', {
      panelPrefabComp: 'qingmingTaskPrefab',
      ...pictures,
    });
    this.show(Type.limitTimeGift1, 'summer/summerGiftConfig', pictures);
    this.show(Type.sevenActivity, 'NationalDay/NationalDaySignPrefab', pictures);
    this.show(Type.activityUpStarGift, 'upStarGift/upFixStarGiftPrefab', pictures);
    this.show(Type.contiCharge, 'NationalDay/NationalDayContiChargePrefab', {
      panelPrefabComp: 'contiCharge',
      ...pictures,
    });
    this.show(Type.plotChallenge, 'NationalDay/NationalDayPlotChallengePrefab', {
      panelPrefabComp: 'plotChallenge',
      ...pictures,
    });
    this.show(Type.upStarGift2, 'upStarGift2/upStarGift2Prefab', pictures);
    this.show(Type.limitTimeRecharge, 'NationalDay/NationalDayLimitTimeRechargePrefab', {
      panelPrefabComp: 'limitTimeRechargePrefab',
      ...pictures,
    });
  }
}

/** The national day. */
@component('NationalDayPrefab')
export class NationalDayPrefab extends FestivalHub {
  protected tag = ActivityTag.nationalDay;
  protected readonly table = NationalDayUIManager.getInstance();
}

@component('NationalDayTabItemPrefab')
export class NationalDayTabItemPrefab extends FestivalTab {}
