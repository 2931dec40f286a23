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

let day = 0;

function look(): void {
  const today = TimeTool.getLastDayServerRefreshTime();
  const isNew = day !== 0 && today !== day;
  // Who is just coming back is told by that login.
  if (!Invoke.Net.isLogin()) return;
  day = today;
  if (isNew) void Invoke.Net.askAnew().then(() => EventManager.Event.emit(PlayerEvent.dayTurned));
}

onLoginEnd(() => timers.schedule(null, look, 1));
