import { BATTLE_SCENE } from '@/core/BattleGNS';
import { battleIdOf, type FriendHelpData, type RentUnitRecord } from '@/units/data/friendHelpHeroData';
import type { BattleCount } from '@/units/data/rentHeroData';
import type { UnitRecord } from '../features/units/units';
import type { Player } from '../player';

type Trials = Record<string, { hero: UnitRecord; battles: Record<string, BattleCount> }>;

const friendsOf = ({ data }: Player): FriendHelpData => (data.userData.friendHelpData ?? {}) as FriendHelpData;
const trialsOf = ({ data }: Player): Trials => (data.userData.rentHeroData ?? {}) as Trials;

export const trialUnit = (player: Player, key: string): UnitRecord | undefined => trialsOf(player)[key]?.hero;

/** A friend's unit that the player has borrowed, by what line-ups call it. */
export function friendsUnit(player: Player, key: string): RentUnitRecord | undefined {
  const units = Object.values(friendsOf(player).rentHeroMap ?? {}).flatMap((lent) => Object.values(lent));
  return units.find((unit) => battleIdOf(unit) === key);
}

/** Units that aren't the player's own may fight only so often: counts a battle that these took part in. */
export function countLentUnits(player: Player, mapId: string, keys: readonly string[]): void {
  const [scene = '', type] = mapId.split('_');
  if (keys.some((key) => friendsUnit(player, key))) {
    const { pveRentCount = {} } = friendsOf(player);
    const kind = Number(scene) === BATTLE_SCENE.PVE_VIR ? `${scene}_${type}` : scene;
    player.changeUser({ friendHelpData: { pveRentCount: { [kind]: (pveRentCount[kind] ?? 0) + 1 } } });
  }
  for (const key of keys) {
    const { battles = {} } = trialsOf(player)[key] ?? {};
    const kind = `${scene}_${type}` in battles ? `${scene}_${type}` : scene;
    const known = battles[kind];
    if (known) player.changeUser({ rentHeroData: { [key]: { battles: { [kind]: { count: known.count + 1 } } } } });
  }
}
