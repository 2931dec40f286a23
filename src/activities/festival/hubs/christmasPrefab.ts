import { component } from '@/engine';
import { ActivityTag, ActivityType as Type } from '@/timed/activityTypes';
import { FestivalHub } from '../FestivalHub';
import { FestivalTab } from '../FestivalTab';
import { FestivalTable } from '../FestivalTable';

export class christmasUIManager extends FestivalTable {
  protected readonly label = '--------圣诞节';

  protected initActivityUICfg(): void {
    this.show(Type.diaConsume, 'christmas/christmasDiaConsumePrefab', { panelPrefabComp: 'BlackFiveDiaConsumePrefab' });
    this.show(Type.sevenActivity, 'christmas/christmasSignPrefab');
    this.show(Type.activityUpStarGift, 'upStarGift/upFixStarGiftPrefab');
    this.show(Type.exchangeActivity, 'christmas/christmasExchange');
    this.show(Type.bingo, 'christmas/christmasBingoPrefab', { i18nHelp: 'merry_puzzle_tips' });
    this.show(Type.capsuleToys, 'christmas/christmasCapsuleToysPrefab');
    this.show(Type.upStarGift2, 'upStarGift2/upStarGift2Prefab');
    this.show(Type.limitTimeGift1, 'summer/summerGiftConfig');
  }
}

/** The winter festival. */
@component('christmasPrefab')
export class christmasPrefab extends FestivalHub {
  protected tag = ActivityTag.christmas;
  protected readonly table = christmasUIManager.getInstance();
}

@component('christmasTabItemPrefab')
export class christmasTabItemPrefab extends FestivalTab {}
