import { Invoke } from '@/core/services';
import { InheritSide, type InheritUserSummary, meritoriousCaptainHelper } from '../meritoriousCaptainHelper';

/** With whom the player has a bond of that kind. */
export function bondsOf(side: InheritSide): InheritUserSummary[] {
  const { inheritUserMap, beInheritUserMap } = Invoke.userData.getUserInfo().inheritData ?? {};
  return Object.values((side === InheritSide.inherit ? inheritUserMap : beInheritUserMap) ?? {});
}

/** How many there can be. */
export const placesOf = (side: InheritSide): number =>
  side === InheritSide.inherit ? 1 : meritoriousCaptainHelper.getConfig('meritorious_player_num');
