import { partition } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { captainSkinHelper } from '@/fleet/carrier/skin/captainSkinHelper';

declare module '@/core/tables' {
  interface Tables {
    /** The player's portraits; those of a captain's skin belong to it. */
    avatarConfig: Picture & { id: number; mainPage: number; type?: number };
  }
}

declare module '@/player/headPrefab' {
  interface HeadIconRow extends Picture, Described {}
  interface HeadFrameRow extends Described {
    default: number;
    /** Where it can be earned. */
    jump_id?: number;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The portrait. */
    bust: string;
    headframeMap: Record<string, unknown>;
  }
}

interface Described {
  /** 1 for those that are held for a time. */
  time_limit?: number;
  /** Text keys: its name, and how it is come by. */
  name_desc?: string;
  desc?: string;
}

/** How a picture is come by: from the start, with a unit, or with a skin of the captain. */
interface Picture {
  default?: number | string;
  unlockid?: number | string;
  player_skin?: number | string;
  /** The text key of how. */
  desc?: string;
}

export function ownsPicture(id: number, { default: isGiven, unlockid, player_skin }: Picture): boolean {
  const { playerSkinData } = Invoke.userData.getUserInfo();
  return (
    Boolean(Number(isGiven)) ||
    Boolean(unlockid && Invoke.bagData.getBagData().heroCountMap?.[unlockid]) ||
    Boolean(player_skin && captainSkinHelper.isUnlockPlayerSkin(Number(player_skin))) ||
    Boolean(playerSkinData?.heroSkinList?.includes(id))
  );
}

export const ownsFrame = (id: number, isGiven?: number): boolean =>
  Boolean(isGiven) || Boolean(Invoke.userData.getUserInfo().headframeMap?.[id]);

/** What the player has comes first. */
export const ownedFirst = <T extends { isOwned: boolean }>(choices: readonly T[]): T[] =>
  partition(choices, ({ isOwned }) => isOwned).flat();
