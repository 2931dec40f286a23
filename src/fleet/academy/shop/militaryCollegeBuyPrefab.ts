import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { shopBuyPrefab } from '@/shops/shopBuyPrefab';

/** Sells goods of the academy's shop. */
@component('militaryCollegeBuyPrefab')
export class militaryCollegeBuyPrefab extends shopBuyPrefab {
  protected bought(): void {
    Invoke.Event.emit(EventKeyEnum.MILITARY_COLLEGE_SHOP);
    Invoke.Event.emit(EventKeyEnum.MILITARY_COLLEGE_RESOURCE);
  }
}
