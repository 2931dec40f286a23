import { component } from '@/engine';
import type { ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { unitOfTag } from '@/timed/drawnUnit';
import { showPortrait } from '@/units/cells/showPortrait';
import { limitTimeGiftConfig1 } from './limitTimeGiftConfig1';
import './limitTimeGiftItem1';

/** The packs on wider cards, beside the unit that is new. */
@component('limitTimeGiftConfig2')
export class limitTimeGiftConfig2 extends limitTimeGiftConfig1 {
  protected opened({ tag }: ActivityInfo<ActivityType.limitTimeGift1>): void {
    const { _spine, _img_hero, _img_gift } = this.$ui;
    const unit = unitOfTag(tag);
    _img_gift.active = !unit;
    if (unit) showPortrait(unit, _spine, _img_hero);
  }
}
