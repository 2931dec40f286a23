import type { ActivityInfo, ActivityType } from '@/activities/framework/ActivityHelper';
import { limitTimeExchange } from '@/activities/general/exchange/limitTimeExchange';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { countdown, DAYS_LEFT } from '@/ui/widgets/countdown';

@component('christmasExchange')
export class christmasExchange extends limitTimeExchange {}

@component('soLimitTimeExchange')
export class soLimitTimeExchange extends limitTimeExchange {}

/** The exchange of the new year and the spring festival, which may be told to end earlier than it does. */
@component('sfLimitTimeExchangePrefab')
export class sfLimitTimeExchangePrefab extends limitTimeExchange {
  protected show(activity: ActivityInfo<ActivityType.exchangeActivity>): void {
    super.show(activity);
    const { uiTime } = activity.dataList;
    if (uiTime?.length) countdown(this.$ui._timeCoutdown, Invoke.userData.getActivityTime(uiTime), { keys: DAYS_LEFT });
  }
}
