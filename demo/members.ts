import { mapValues } from 'es-toolkit';
import { argsOf, type Handler, serve } from './args';
import { refuse } from './feature';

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
