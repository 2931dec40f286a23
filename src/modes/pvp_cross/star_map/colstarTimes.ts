import { Invoke } from '@/core/services';
import { DAY, TimeTool } from '@/core/TimeTool';
import { pvpColstarCfgMgr as cfg } from './pvpColstarCfgMgr';

/** Whether the war is on in these days, and the end of that: its last day, or the day before the next one begins. */
export function warDays(): { isFought: boolean; until: number } {
  const [first, last] = cfg.getBattleDays();
  const today = Invoke.userData.getServerRefreshMoment().date();
  const isFought = first <= today && today <= last;
  const [month, next] = [TimeTool.getLastMonthServerRefreshTime(), TimeTool.getNextMonthServerRefreshTime()];
  // Not every month has the last day.
  if (isFought) return { isFought, until: Math.min(month + last * DAY, next) };
  return { isFought, until: (today > last ? next : month) + (first - 1) * DAY };
}

/** Whether camps fight just now. */
export function isFightTime(): boolean {
  const [from, to] = cfg.getBattleTime();
  const hour = Invoke.userData.getServerMoment().hour();
  return warDays().isFought && from <= hour && hour < to;
}

/** When the fighting of today and of tomorrow begins and ends. */
export function fightTimes(): number[] {
  const today = Invoke.userData.getServerMoment().startOf('day');
  return cfg.getBattleTime().flatMap((hour) => [hour, hour + 24].map((hours) => today.add(hours, 'hour').valueOf()));
}
