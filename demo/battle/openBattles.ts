import { isEqual, toMerged } from 'es-toolkit';
import { argsOf, type Handler, serve } from '../args';
import { type Body, Refusal } from '../feature';
import { hasTurned, type Period } from '../periods';
import type { Player } from '../player';
import { runningBattles } from './battles';

/*
 * A battle counts for the day, week, season or event in which it began. One that is still open when that ends is
 * settled into it, and whoever plays it to its end later is told what came of it. Each mode says how long its battles
 * count, and what settles them:
 *
 *     battlesCountFor(SEASON, SCENE, 'game.snowSecretHandler.battleEnd');
 */

interface Ids {
  mapId?: string;
}

interface Settlement {
  period: Period;
  route: string;
  /** What the client sends for a battle, with these ids. */
  body(mapId: string, ids: Ids): Body;
}

const settlements = new Map<number, Settlement>();

export function battlesCountFor(
  period: Period,
  scene: number,
  route: string,
  body: Settlement['body'] = (_mapId, ids) => ({ ...ids }),
): void {
  settlements.set(scene, { period, route, body });
}

const onPages = new Set<number>();

/** For modes whose page tells what came of it: whoever took the battle up later would take it for the next one. */
export const toldOnPage = (scene: number): void => void onPages.add(scene);

/** Those that the player can go on with. */
export const openBattles = (player: Player) =>
  [...runningBattles(player).values()].filter(({ scene, settled }) => !settled || !onPages.has(scene));

/** Runs before the new day begins, so that the records are still those of the period. */
export function settleOpenBattles(player: Player, routes: ReadonlyMap<string, Handler>): void {
  for (const battle of [...runningBattles(player).values()]) {
    const { scene, mapId } = battle;
    const settlement = settlements.get(scene);
    if (!settlement || battle.settled || !hasTurned(player, settlement.period)) continue;
    try {
      const settled = serve(routes.get(settlement.route)!, player, settlement.body(mapId, { mapId })) ?? {};
      runningBattles(player).set(scene, { ...battle, settled });
    } catch (error) {
      // The mode can't settle it any more, or fails: that mustn't keep the player from the new day.
      runningBattles(player).delete(scene);
      if (!(error instanceof Refusal)) throw error;
    }
  }
}

/** Has the routes that settle battles tell what came of those that were settled before. */
export function tellLate(routes: Map<string, Handler>): Map<string, Handler> {
  for (const route of new Set([...settlements.values()].map((settlement) => settlement.route))) {
    const handler = routes.get(route);
    if (!handler) throw new Error(`Nothing answers ${route}, which is said to settle battles.`);
    routes.set(route, {
      args: argsOf(handler),
      handle: (player, sent: Body) => settledBefore(player, route, sent) ?? serve(handler, player, sent),
    });
  }
  return routes;
}

function settledBefore(player: Player, route: string, sent: Body): object | undefined {
  const battles = runningBattles(player);
  const asked = [...battles.values()].find(({ scene, mapId, settled }) => {
    const settlement = settled && settlements.get(scene);
    if (settlement?.route !== route || (sent.mapId ?? mapId) !== mapId) return false;
    return isEqual(toMerged(sent, settlement.body(mapId, {})), sent);
  });
  if (asked) battles.delete(asked.scene);
  return asked?.settled;
}
