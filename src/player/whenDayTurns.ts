import { TimeTool } from '@/core/TimeTool';
import type { Component } from '@/engine';

/**
 * Runs at each daily reset, as long as the screen is open: for what the server tells only when it is asked, and for what
 * follows from the date alone. What it pushes comes by itself.
 *
 *     whenDayTurns(this, this.fetch);
 */
export function whenDayTurns<T extends Component>(screen: T, act: (this: T) => void): void {
  let day = TimeTool.getLastDayServerRefreshTime();
  const look = (): void => {
    const today = TimeTool.getLastDayServerRefreshTime();
    if (today === day) return;
    day = today;
    act.call(screen);
  };
  screen.schedule(look, 1);
}
