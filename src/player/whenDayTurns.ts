import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { timers } from '@/engine';
import { onLoginEnd } from '@/net/loginSteps';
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

/** The day that screens show, and the one of the last login. */
let [day, loginDay] = [0, 0];

function look(): void {
  const today = TimeTool.getLastDayServerRefreshTime();
  const isNew = day !== 0 && today !== day;
  if (!Invoke.Net.isLogin()) return;
  day = today;
  if (!isNew) return;
  const tell = () => EventManager.Event.emit(PlayerEvent.dayTurned);
  // Who has come back on the new day has just been told everything.
  if (loginDay === today) tell();
  else void Invoke.Net.askAnew().then(tell);
}

onLoginEnd(() => {
  loginDay = TimeTool.getLastDayServerRefreshTime();
  timers.schedule(null, look, 1);
});
