import { Invoke } from '@/core/services';
import { DAY } from '@/core/TimeTool';
import { onPlayerSwitch, onUserData } from '@/net/loginData';
import { onLoginEnd } from '@/net/loginSteps';
import type { UserInfo } from './userInfo';
import './userData';

/**
 * Acts at times of which the server sends no word. They are named, in server milliseconds, whenever that part of the player
 * record has come; `null` if only the calendar decides, or if somebody else calls what this hands back when there are new
 * ones:
 *
 *     whenDue('rentHeroData', rentHeroData.getEnds, () => …);
 */
export function whenDue(key: keyof UserInfo | null, getTimes: () => readonly number[], act: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const wait = (): void => {
    clearTimeout(timer);
    const now = Invoke.userData.getServerTime();
    const next = Math.min(...getTimes().filter((time) => time > now));
    // Timers can't wait for longer than some weeks.
    if (next < Number.POSITIVE_INFINITY) timer = setTimeout(ring, Math.min(next - now, DAY));
  };
  const ring = (): void => {
    act();
    wait();
  };
  if (key) onUserData(key, wait);
  // The server's time may come after the record.
  onLoginEnd(wait);
  onPlayerSwitch(() => clearTimeout(timer));
  return wait;
}
