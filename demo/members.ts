import { mapValues } from 'es-toolkit';
import { argsOf, type Handler, serve } from './args';
import { refuse } from './feature';
import type { Player } from './player';
import { claimFor } from './unclaimed';

export const NO_GUILD = 2304;

/** Routes that only members of a guild may ask. */
export const forMembers = (routes: Record<string, Handler>): Record<string, Handler> =>
  mapValues(routes, (handler) => ({
    args: argsOf(handler),
    handle(player, sent) {
      if (!player.data.userData.guildId) refuse(NO_GUILD);
      return serve(handler, player, sent);
    },
  }));

const claims: ((player: Player) => void)[] = [];

/** For what members have reached and can't claim any more once they have left: it comes by mail. */
export const mailLeaving = (claim: (player: Player) => void): unknown => claims.push(claim);

export function endMembership(player: Player): void {
  for (const claim of claims) claimFor(player, () => claim(player));
}
