import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Sprite } from '@/engine';
import type { UserInfo } from '@/player/userInfo';
import { captainSkinHelper } from './captainSkinHelper';

/** Where the pictures of a skin lie, by how much of the captain they show. */
export const CAPTAIN = {
  portrait: 'public/userImagePortrait/',
  half: '$bundleRes/public/userImagePvp/',
  head: '$bundleRes/public/peopleHeadMilitary/',
} as const;

const FIRST_SKIN = 1;

/** Skins without a picture of their own show the first one. */
export function showCaptain(sprite: Sprite, folder: string, skinId = captainSkinHelper.getPlayerSkinId()): void {
  Invoke.Loader.loadSpriteFrameOr(folder + skinId, folder + FIRST_SKIN, sprite);
}

/** Draws the captain now and whenever another skin is put on, as long as the screen is open. */
export function followCaptainSkin(screen: object, draw: () => void): void {
  draw();
  const changed = ({ playerSkinData }: Partial<UserInfo>): void => {
    if (playerSkinData?.skinId) draw();
  };
  Invoke.Event.on(EventKeyEnum.change_userData, changed, screen);
}
