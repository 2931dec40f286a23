import { sortBy } from 'es-toolkit';
import { DAY } from '../../durations';
import { feature, refuse } from '../../feature';
import { forMembers } from '../../members';
import { EMPTIED } from '../../merge';
import type { Player } from '../../player';
import { entrantOf } from '../../rankings';
import { change, guildOf, isInGuild } from './guild';
import { note } from './guildLog';

/*
 * Members who want another master: whoever stands next takes over a day later.
 */

const NO_MASTER = 2303;

/** The members from the master down; among equals, those who want another one come first. */
function ranked(player: Player) {
  const { userMap, kickMap } = guildOf(player);
  return sortBy(Object.values(userMap), ['position', ({ userId }) => !kickMap?.[userId]]);
}

function takeOver(player: Player): void {
  const [master, next] = ranked(player);
  const userMap = { [master.userId]: { position: 4 }, [next.userId]: { position: 1 } };
  change(player, { kickWaitTime: 0, kickMap: EMPTIED, userMap });
  const isOwn = next.userId === player.userId;
  note(player, 3, isOwn ? entrantOf(player) : { nickname: next.userData?.nickname ?? '' });
}

export default feature({
  settled(player) {
    const { kickWaitTime = 0 } = guildOf(player);
    if (isInGuild(player) && kickWaitTime && kickWaitTime <= Date.now()) takeOver(player);
  },

  routes: forMembers({
    /** Those who join in don't put it off. */
    'game.guildHandler.kickPresiden'(player) {
      if (ranked(player)[0]?.userId === player.userId) refuse(NO_MASTER);
      const kickWaitTime = guildOf(player).kickWaitTime || Date.now() + DAY;
      change(player, { kickWaitTime, kickMap: { [player.userId]: 1 } });
    },
  }),

  codes: { [NO_MASTER]: ['会长不能弹劾自己', 'You are the master yourself'] },
});
