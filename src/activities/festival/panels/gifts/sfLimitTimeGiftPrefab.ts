/*
 * Registers the spring festival's list of packs, which adds nothing to the general one, and the
 * item that gives them their picture.
 */
import { limitTimeGift } from '@/activities/general/limitTimeGift/limitTimeGift';
import { limitTimeGiftItem } from '@/activities/general/limitTimeGift/limitTimeGiftItem';
import { component } from '@/engine';

/** The packs of the spring festival. */
@component('sfLimitTimeGiftPrefab')
export class sfLimitTimeGiftPrefab extends limitTimeGift {}

@component('sfLimitTimeGiftItemPrefab')
export class sfLimitTimeGiftItemPrefab extends limitTimeGiftItem {
  protected get picture(): string {
    // The place of the pack plays no part here, so all of them share one picture.
    return 'mainScene/img/activity/springFestival/gift';
  }
}
