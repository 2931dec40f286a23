import { mapValues, pickBy, range } from 'es-toolkit';
import { changeWar, hourlyScore, POINTS, warOf } from './colstar';
import { HOUR } from './durations';
import { DELETED } from './merge';
import { endOf, monthly } from './periods';
import type { Player } from './player';

/*
 * What time brings in the star-map war.
 */

/** What nobody has collected by then is gone, as the guide says. */
const KEPT_HOURS = 24;

const hours = new WeakMap<Player, { paidUntil: number; count: number }>();

/** Every hour points bring scores to those who hold them, and something to collect. */
function payHours(player: Player, paid: number, until: number): void {
  const { strongPointMap = {}, campScoreMap = {} } = warOf(player);
  const scores: Record<number, { score: number; createTime: number }> = {};
  const points: Record<number, object> = {};
  const isGone = (hour: number): boolean => hour <= until - KEPT_HOURS;
  const earned = range(paid + 1, until + 1).filter((hour) => !isGone(hour));
  const brought = Object.fromEntries(earned.map((hour) => [hour, 1]));
  for (const { id } of POINTS) {
    const camp = strongPointMap[id]?.campId;
    if (!camp) continue;
    const { score } = scores[camp] ?? campScoreMap[camp] ?? { score: 0 };
    scores[camp] = { score: score + (until - paid) * hourlyScore(id), createTime: Date.now() };
    const old = mapValues(strongPointMap[id]?.rewardDataMap ?? {}, (of) =>
      mapValues(
        pickBy(of, (_, hour) => isGone(Number(hour))),
        () => DELETED,
      ),
    );
    points[id] = { rewardDataMap: { ...old, [camp]: { ...old[camp], ...brought } } };
  }
  changeWar(player, { campScoreMap: scores, strongPointMap: points });
}

/** Brings the player's war up to the present, or to its end. */
export function catchUp(player: Player): void {
  const now = Math.min(Date.now(), endOf(player, monthly));
  // The war was on for an hour when the player came.
  const { paidUntil, count } = hours.get(player) ?? { paidUntil: now - HOUR, count: 0 };
  const due = Math.floor((now - paidUntil) / HOUR);
  if (due > 0) payHours(player, count, count + due);
  hours.set(player, { paidUntil: paidUntil + due * HOUR, count: count + due });
}
