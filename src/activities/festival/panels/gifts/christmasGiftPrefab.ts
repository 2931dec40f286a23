/*
 * Gives the winter packs their own pictures, a label with the number left and a red dot, on top of
 * what the general gift items draw.
 */
import { limitTimeGiftConfig1 } from '@/activities/general/limitTimeGift/limitTimeGiftConfig1';
import type { GiftPack } from '@/activities/general/limitTimeGift/limitTimeGiftHelper';
import { limitTimeGiftItem } from '@/activities/general/limitTimeGift/limitTimeGiftItem';
import { Invoke } from '@/core/services';
import { component } from '@/engine';

/** The packs of the winter festival, one beside the other. */
@component('christmasGiftPrefab')
export class christmasGiftPrefab extends limitTimeGiftConfig1 {}

/** One of them, with a picture that tells its place. */
@component('christmasGiftItemPrefab')
export class christmasGiftItemPrefab extends limitTimeGiftItem {
  protected get picture(): string {
    // Places count from 0 and pictures from 1: the pack at index 0 shows `gift1`, the one at index
    // 2 `gift3`.
    return `mainScene/img/activity/christmas/gift${this.index + 1}`;
  }

  protected show(pack: GiftPack): void {
    super.show(pack);
    const { price, left, cost } = this.getGift(pack);
    this.$ui._labLeft.$i18nLabel.init('7_activity59', [left]);
    Invoke.Loader.loadSpriteFrame(this.picture, this.$ui._imgGiftBg.$Sprite);
    // Only a pack that costs neither money nor items gets the dot, and only while some are left.
    this.$ui._redNode.active = left > 0 && price === 0 && !cost;
  }
}
