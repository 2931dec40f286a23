import { Deed, tell } from './deeds';
import { DIAMOND, type ItemAmount, type Player } from './player';

/** The item that raises the commander's level instead of entering the bag. */
export const EXP = 1;
export const TOP_LEVEL = 120;
/** What a level takes. */
export const expOf = (level: number): number => 100 + 5 * (level - 1) ** 2;

export const ownLevel = ({ data }: Player): number => data.userData.level;

export function learn(player: Player, exp: number): void {
  const before = ownLevel(player);
  let { level, levelExp } = player.data.userData;
  levelExp += exp;
  while (level < TOP_LEVEL && levelExp >= expOf(level)) levelExp -= expOf(level++);
  player.changeUser({ level, levelExp });
  if (level > before) tell(player, Deed.rise, level - before);
}

/** Hands out rewards that may hold experience, and a present for each level that it brings. */
export function giveWithLevels(player: Player, rewards: readonly ItemAmount[]) {
  const before = player.data.userData.level;
  player.gain(rewards);
  const levels = player.data.userData.level - before;
  return { rewards, levelUpRewards: levels > 0 ? player.gain([{ id: DIAMOND, num: 50 * levels }]) : [] };
}
