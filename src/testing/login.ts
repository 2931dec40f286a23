import { afterAll } from 'vitest';
import '@/core/ConfigManager';
import type { Player } from '@demo/player';
import { Invoke } from '@/core/services';
import '@/features';
import { connectorHelper } from '@/net/connectorHelper';
import '@/net/netHelper';
import { sendTotalCombat } from '@/player/combatReportHelper';
import { PopupManager } from '@/ui/screens/PopupManager';

afterAll(() => connectorHelper.reset());

let areNoticesShown = false;
PopupManager.getInstance().holdWhile(() => !areNoticesShown);

/** From here on notices come by themselves, as in play. Other tests do without: one would cover what they tap. */
export function showNotices(): void {
  PopupManager.getInstance().clear();
  areNoticesShown = true;
}

/** Loads the tables and brings a player into the game, as a launch does; needs a server of `useDemo`. */
export async function login(uid = 'tester', gameId = 1, isGreeted = false): Promise<void> {
  await Invoke.Config.preloadAllCfg();
  // On a busy machine the server may answer too late; players would try again, too.
  do await Invoke.Net.login({ uid, gameId }, false, () => {});
  while (!Invoke.Net.isLogin());
  // What the client fetches in the next seconds would come between the requests of a test.
  clearInterval(Invoke.Net.fetchIntervalId);
  if (isGreeted) areNoticesShown = true;
  else PopupManager.getInstance().clear();
  // Else the server hears of the player's power during a test, and pages ask anew.
  await new Promise<void>((done) => sendTotalCombat(false, () => done()));
}

/** Lets the server push to a player who is in the game, and waits until the client has dealt with it. */
export async function push(player: Player, route: string, body: object): Promise<void> {
  const last = new Promise<void>((done) => connectorHelper.once('test_last', () => done()));
  player.push(route, body);
  player.push('test_last', {});
  await last;
}
