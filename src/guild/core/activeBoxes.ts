import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    guildActiveReward: ActiveBox;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The ids of the boxes that the player has had. */
    guildActiveReceiveList: number[];
  }
}

/** Rewards for all members of a guild that is active enough. */
export interface ActiveBox {
  id: number;
  /** The guild's activity points that open it. */
  need: number;
  reward: readonly ItemAmount[];
}

export function activeBoxes(): ActiveBox[] {
  const table = Invoke.Config.get('guildActiveReward');
  return Array.from({ length: table?.size() ?? 0 }, (_, i) => table!.getRow(i)!.getInfo());
}

export const isBoxOpen = ({ need }: ActiveBox): boolean => (Invoke.guildData.getData()?.active ?? 0) >= need;

export const isBoxReceived = ({ id }: ActiveBox): boolean =>
  (Invoke.userData.getUserInfo().guildActiveReceiveList ?? []).includes(id);

/** The ids of all boxes that wait for the player. */
export const waitingBoxes = (): number[] =>
  activeBoxes()
    .filter((box) => isBoxOpen(box) && !isBoxReceived(box))
    .map(({ id }) => id);
