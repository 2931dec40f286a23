import { Invoke } from '@/core/services';
import { DAY } from '@/core/TimeTool';
import { onPlayerSwitch, onUserData } from '@/net/loginData';
import { onLoginEnd } from '@/net/loginSteps';
import type { ReminderProfessionType } from './ReminderProfessionType';
import { ReminderProxy } from './ReminderProxy';
import type { UserInfo } from './userInfo';
import './userData';

/**
 * Has red dots counted anew when what takes its time is done, as the server sends no word of it. Names the times, in
 * server milliseconds, whenever that part of the player record has come; `null` if only the calendar decides, or if somebody else
 * calls what this hands back when there are new times:
 *
 *     recountWhenDue('dispatchData', () => missions.map(({ endTime }) => endTime), Red.DispatchIsReceiveRed);
 */
export function recountWhenDue(
  key: keyof UserInfo | null,
  getTimes: () => readonly number[],
  ...types: readonly ReminderProfessionType[]
): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const wait = (): void => {
    clearTimeout(timer);
    const now = Invoke.userData.getServerTime();
    const next = Math.min(...getTimes().filter((time) => time > now));
    // Timers can't wait for longer than some weeks.
    if (next < Number.POSITIVE_INFINITY) timer = setTimeout(ring, Math.min(next - now, DAY));
  };
  const ring = (): void => {
    for (const type of types) ReminderProxy.changeValue(type);
    wait();
  };
  if (key) onUserData(key, wait);
  // The server's time may come after the record.
  onLoginEnd(wait);
  onPlayerSwitch(() => clearTimeout(timer));
  return wait;
}
