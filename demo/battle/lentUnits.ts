import { BATTLE_SCENE } from '@/core/BattleGNS';
import { battleIdOf, type FriendHelpData, type RentUnitRecord } from '@/units/data/friendHelpHeroData';
import type { BattleCount } from '@/units/data/rentHeroData';
import { refuse } from '../feature';
import type { UnitRecord } from '../features/units/units';
import type { Player } from '../player';

/** In so many battles of each kind friends' units may fight in a day. */
export const FRIENDS_BATTLES = 3;
export const UNIT_TIRED = 6101;

type Trials = Record<string, { hero: UnitRecord; endTime: number; battles: Record<string, BattleCount> }>;

const friendsOf = ({ data }: Player): FriendHelpData => data.userData.friendHelpData ?? {};
const trialsOf = ({ data }: Player): Trials => (data.userData.rentHeroData ?? {}) as Trials;

/** A unit that the player has on trial, as long as that lasts: line-ups still name it later. */
export function trialUnit(player: Player, key: string): UnitRecord | undefined {
  const { hero, endTime = 0 } = trialsOf(player)[key] ?? {};
  return endTime > Date.now() ? hero : undefined;
}

/** A unit that fights with all that the player has: one of his own, or one that he has on trial. */
export const unitOf = (player: Player, key: string): UnitRecord | undefined =>
  player.data.bagData.heroMap[key] ?? trialUnit(player, key);

/** A friend's unit that the player has borrowed, by what line-ups call it. */
export function friendsUnit(player: Player, key: string): RentUnitRecord | undefined {
  const units = Object.values(friendsOf(player).rentHeroMap ?? {}).flatMap((lent) => Object.values(lent));
  return units.find((unit) => battleIdOf(unit) === key);
}

/** Units that aren't the player's own may fight only so often: counts a battle that these take part in, or refuses it. */
export function useLentUnits(player: Player, mapId: string, keys: readonly string[]): void {
  const [scene = '', type] = mapId.split('_');
  const friends = friendsOf(player).pveRentCount ?? {};
  const friendsKind = Number(scene) === BATTLE_SCENE.PVE_VIR ? `${scene}_${type}` : scene;
  const fought = friends[friendsKind] ?? 0;
  const isHelped = keys.some((key) => friendsUnit(player, key));
  const trials = keys.flatMap((key) => {
    const { battles = {} } = trialsOf(player)[key] ?? {};
    const kind = `${scene}_${type}` in battles ? `${scene}_${type}` : scene;
    return battles[kind] ? { key, kind, ...battles[kind] } : [];
  });
  if ((isHelped && fought >= FRIENDS_BATTLES) || trials.some(({ count, limit }) => limit > 0 && count >= limit)) {
    refuse(UNIT_TIRED);
  }
  if (isHelped) player.changeUser({ friendHelpData: { pveRentCount: { [friendsKind]: fought + 1 } } });
  for (const { key, kind, count } of trials) {
    player.changeUser({ rentHeroData: { [key]: { battles: { [kind]: { count: count + 1 } } } } });
  }
}
