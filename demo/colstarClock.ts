import { mapValues } from 'es-toolkit';
import { changeWar, hourlyScore, POINTS, warOf } from './colstar';
import { HOUR } from './durations';
import { DELETED } from './merge';
import { endOf, monthly } from './periods';
import type { Player } from './player';

/*
 * What time brings in the star-map war.
 */

/** Whoever comes back after longer has missed the rest. */
const MOST_HOURS = 12;
/** What nobody has collected by then is gone. */
const KEPT_HOURS = 24;

const hours = new WeakMap<Player, { paidUntil: number; count: number }>();

/** Every hour points bring scores to those who hold them, and something to collect. */
function payHour(player: Player, hour: number): void {
  const { strongPointMap = {}, campScoreMap = {} } = warOf(player);
  const scores: Record<number, { score: number; createTime: number }> = {};
  const points: Record<number, object> = {};
  const old = { [hour - KEPT_HOURS]: DELETED };
  for (const { id } of POINTS) {
    const camp = strongPointMap[id]?.campId;
    if (!camp) continue;
    const { score } = scores[camp] ?? campScoreMap[camp] ?? { score: 0 };
    scores[camp] = { score: score + hourlyScore(id), createTime: Date.now() };
    const before = mapValues(strongPointMap[id]?.rewardDataMap ?? {}, () => old);
    points[id] = { rewardDataMap: { ...before, [camp]: { ...old, [hour]: 1 } } };
  }
  changeWar(player, { campScoreMap: scores, strongPointMap: points });
}

/** Brings the player's war up to the present, or to its end. */
export function catchUp(player: Player): void {
  const now = Math.min(Date.now(), endOf(player, monthly));
  // The war was on for an hour when the player came.
  const { paidUntil, count } = hours.get(player) ?? { paidUntil: now - HOUR, count: 0 };
  const due = Math.floor((now - paidUntil) / HOUR);
  const paid = Math.min(due, MOST_HOURS);
  for (let i = 1; i <= paid; i++) payHour(player, count + i);
  hours.set(player, { paidUntil: paidUntil + due * HOUR, count: count + paid });
}
