import type { OTHERS } from './others';
import type { ItemAmount, Player } from './player';
import { lookOf, profileOf } from './rankings';
import { dayStart } from './refreshDay';

/** Who was the first of all players to clear a level, as the client shows it. */
interface Clearer extends ReturnType<typeof profileOf> {
  id: number;
  time: number;
}

interface Level {
  id: number;
  first_reward: readonly ItemAmount[];
  first_server_reward: readonly ItemAmount[];
}

interface Earlier {
  other: (typeof OTHERS)[number];
  /** How many days before the player's first one. */
  daysBefore: number;
}

/** The first clears of a mode: others were on the levels that it names, the player is the first where nobody has been. */
export function firstClears<L extends Level>(otherOn: (level: L) => Earlier | undefined) {
  const own = new WeakMap<Player, Map<number, number>>();

  function firstOn(player: Player, level: L): Clearer | undefined {
    const { id } = level;
    const earlier = otherOn(level);
    if (earlier) return { ...lookOf(earlier.other), id, time: dayStart(player.firstDay - earlier.daysBefore) };
    const time = own.get(player)?.get(id);
    return time ? { ...profileOf(player), id, time } : undefined;
  }

  return {
    firstOn,

    note(player: Player, level: L): void {
      if (!firstOn(player, level)) own.set(player, new Map(own.get(player)).set(level.id, Date.now()));
    },

    /** What it brings to the player; nothing as long as nobody has cleared the level. */
    rewardFor(player: Player, level: L): readonly ItemAmount[] | undefined {
      const first = firstOn(player, level);
      return first && (first.userId === player.userId ? level.first_reward : level.first_server_reward);
    },
  };
}
