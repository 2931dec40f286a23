/*
 * Draws one day of a sign-in list by comparing its number with the days the activity has been
 * open. The list passes in the activity's id and a callback; the item for tomorrow runs a
 * countdown and calls back when it ends, so that the list can be drawn anew.
 */
import { type SignDay, sevenActivityHelper } from '@/activities/general/sevenActivity/sevenActivityHelper';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { claim } from '@/timed/claim';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { countdown } from '@/ui/widgets/countdown';

export interface SignList {
  activityId: number;
  /** Another day can be claimed now. */
  dayTurned(): void;
}

/** A day of a festival's sign-in: it was claimed, waits to be, or says when it comes. */
@component('newYearsSignItemPrefab')
export class newYearsSignItemPrefab extends DizaView<SignDay, SignList> {
  protected show({ id, reward }: SignDay): void {
    const { activityId, dayTurned } = this.other!;
    const today = sevenActivityHelper.getOpenDays(ActivityHelper.getActivityInfoById(activityId)!);
    const { exchangeArr } = ActivityHelper.getActivityData(ActivityType.sevenActivity, activityId) ?? {};
    const isClaimed = Boolean(exchangeArr?.includes(id));
    const { _labDay, _itemIconPrefab, _getBg, _btnGet, _desc, _tomorrow } = this.$ui;
    _labDay.$i18nLabel.init('2_halfMoonGift_1', [id]);
    _itemIconPrefab.$itemIconPrefab.setData({ ...reward[0], isClickShowInfo: true });
    _getBg.active = isClaimed;
    // If today is day 3, days 1 to 3 have the button until they are claimed, so missed days can be
    // made up for. Day 4 shows the countdown, and later ones the text.
    _btnGet.active = id <= today && !isClaimed;
    _desc.active = isClaimed || id > today + 1;
    _tomorrow.active = id === today + 1;
    // The number leaves out the coming day: on day 3, day 6 is told 6 - 3 - 1 = 2.
    if (isClaimed) _desc.$i18nLabel.init('activity_claimed');
    else _desc.$i18nLabel.init('7_activity91', [id - today - 1]);
    if (!_tomorrow.active) return;
    const words = (left: number) => ({ str: TimeTool.getStrHHmmss(left), params: [] });
    countdown(_tomorrow, TimeTool.getNextDayServerRefreshTime(), { words, ended: dayTurned });
  }

  _onBtnGetTouchEnd(): void {
    claim(this.other!.activityId, { id: this.data!.id });
  }
}
