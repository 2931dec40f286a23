/*
 * Draws one day of the sign-in and handles the tap on it. The reward comes with the row, while
 * whether the day is reached follows from its place in the list, and whether it is claimed from
 * the ids in the activity's state. Both are worked out anew at each redraw and each tap, so no
 * copy of them is kept here.
 */
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityHelper, ActivityTag, type ActivityType } from '@/timed/ActivityHelper';
import { claim } from '@/timed/claim';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { type SignDay, sevenActivityHelper } from './sevenActivityHelper';

/** A day of a sign-in. The list adds the activity's id. */
@component('sevenActivityItem')
export class sevenActivityItem extends DizaView<SignDay, number> {
  private get activity() {
    return ActivityHelper.getActivityInfoById<ActivityType.sevenActivity>(this.other ?? 0);
  }

  private isReached(): boolean {
    // The index counts from 0 and the open days from 1: with 3 days open, indexes 0, 1 and 2 are
    // reached and index 3 is not.
    return this.activity !== undefined && sevenActivityHelper.getOpenDays(this.activity) > this.index;
  }

  private isClaimed({ id }: SignDay): boolean {
    const { type, activityId } = this.activity ?? {};
    // Claims are kept by the day's id, not by its place. Without an activity or its state, nothing
    // counts as claimed.
    return Boolean(type && ActivityHelper.getActivityData(type, activityId!)?.exchangeArr?.includes(id));
  }

  protected show(day: SignDay): void {
    const { _itemIconPrefab, _labDay, _img_gou, _btn_node } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ ...day.reward[0], isClickShowInfo: true });
    _labDay.$i18nLabel.init('2_halfMoonGift_1', [this.index + 1]);
    // Until the day is reached both stay hidden; from then on exactly one of them shows.
    _img_gou.active = this.isReached() && this.isClaimed(day);
    _btn_node.active = this.isReached() && !this.isClaimed(day);
  }

  _onBtn_nodeTouchEnd(): void {
    const day = this.data!;
    if (!this.isReached()) TooltipText.i18nShow('8_sevenActivity_3');
    else if (this.isClaimed(day)) TooltipText.i18nShow('2_10074');
    else claim(this.other!, { id: day.id }, () => this.onClaimed());
  }

  private onClaimed(): void {
    if (this.activity?.tag === ActivityTag.mainEntrance) ReminderProxy.changeValue(Red.PreviewHero);
    this.updateUI();
  }
}
