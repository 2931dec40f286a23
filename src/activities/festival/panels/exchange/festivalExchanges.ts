import { limitTimeExchange } from '@/activities/general/exchange/limitTimeExchange';
import { GOLD } from '@/core/currency';
import { Invoke } from '@/core/services';
import { DAY } from '@/core/TimeTool';
import { component } from '@/engine';
import type { ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { countdown, DAYS_LEFT } from '@/ui/widgets/countdown';

@component('christmasExchange')
export class christmasExchange extends limitTimeExchange {}

@component('soLimitTimeExchange')
export class soLimitTimeExchange extends limitTimeExchange {
  protected getMoney() {
    return [{ id: this.itemId }, { id: GOLD }];
  }
}

/** The exchange of the new year and the spring festival, which players are told to end earlier than it does. */
@component('sfLimitTimeExchangePrefab')
export class sfLimitTimeExchangePrefab extends limitTimeExchange {
  protected show(activity: ActivityInfo<ActivityType.exchangeActivity>): void {
    super.show(activity);
    const { endTime = [], dataList } = activity;
    const told = Invoke.userData.getActivityTime(dataList.uiTime?.length ? dataList.uiTime : endTime);
    // Ends that count from the server's opening are those of the day after.
    const isCounted = endTime.length === 3;
    countdown(this.$ui._timeCoutdown, isCounted ? told - DAY : told, { keys: DAYS_LEFT });
  }
}
