import { TimeTool } from '@/core/TimeTool';
import { timers } from '@/engine';
import { onLoginEnd } from '@/net/loginSteps';
import { ReminderProxy } from './ReminderProxy';
import './userData';

/** Seconds between two looks at the clock. */
const LOOK = 60;
let day = 0;

/** Many red dots tell what can be done once a day: all are counted anew when the server's day turns. */
function followDay(): void {
  const today = TimeTool.getLastDayServerRefreshTime();
  if (today <= day) return;
  day = today;
  ReminderProxy.changeAllReminder();
}

onLoginEnd(() => {
  day = TimeTool.getLastDayServerRefreshTime();
  // The login may follow a lost connection: nobody has told the open screens of what was pushed meanwhile.
  ReminderProxy.changeAllReminder();
  timers.schedule(null, followDay, LOOK);
});
