import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { timers } from '@/engine';
import { onLoginEnd, onLoginStart } from '@/net/loginSteps';
import { PlayerEvent } from '@/net/PlayerEvent';

/**
 * Runs after each daily reset, as long as the screen is open: for what the server tells only when it is asked, and for
 * what follows from the date. By then all has come that a login would have brought.
 *
 *     whenDayTurns(this, this.fetch);
 */
export function whenDayTurns<T extends object>(screen: T, act: (this: T) => void): void {
  EventManager.Event.on(PlayerEvent.dayTurned, act, screen);
}

/** Seconds after which screens have what they ask for then. */
const ANSWERED = 12;

/** The day that screens show, the one that they are turning to, and the one on which the last login began. */
let [day, nextDay, loginDay] = [0, 0, 0];
/** When that was, by the device. */
let loginStart = 0;

function look(): void {
  const today = TimeTool.getLastDayServerRefreshTime();
  if (!Invoke.Net.isLogin() || today === nextDay) return;
  nextDay = today;
  // Who has come back on the new day has just been told everything.
  if (loginDay === today) tell();
  else void Invoke.Net.askAnew().then(tell);
}

function tell(): void {
  EventManager.Event.emit(PlayerEvent.dayTurned);
  timers.schedule(null, settle, ANSWERED, 1);
}

/** Without a connection, nothing has come. */
function settle(): void {
  if (Invoke.Net.isLogin()) day = nextDay;
}

onLoginStart(() => {
  loginStart = Date.now();
});

onLoginEnd(() => {
  // Only now the server's time is known for certain. What came before the daily reset is of the old day.
  const start = Invoke.userData.getServerTime() - (Date.now() - loginStart);
  loginDay = TimeTool.getRefreshTimeByTimeAddDay(start, 0);
  // The first screens show what the login has brought.
  day ||= loginDay;
  // What was still on its way is lost: the day turns once more.
  timers.cancel(null, settle);
  nextDay = day;
  timers.schedule(null, look, 1);
});
