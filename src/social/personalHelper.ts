import { publicValue } from '@/core/publicValue';
import { Invoke } from '@/core/services';
import type { UserInfo } from '@/player/userInfo';
import { PopupManager } from '@/ui/screens/PopupManager';

declare module '@/core/publicValue' {
  interface PublicValues {
    /** What players get for naming their role: pairs of an item and its count. */
    initial_item_discount: readonly number[];
  }
}

const FIRST_GIFT = 'mainScene/prefabs/getCreateRoleGift/getCreateRoleGift';

/** The requests of the player's profile. */
export class personalHelper {
  /** Changes fields of the player record; calls back with 200 and the change, or not at all. */
  static modifyUserData<T>(
    updateData: Partial<UserInfo>,
    callback?: (this: T, code: number, change: Partial<UserInfo>) => void,
    target?: T,
  ): void {
    const route = 'game.userHandler.modifyUserData';
    Invoke.Net.request<{ isFirstRename?: boolean }>(route, { updateData }, ({ code, result }) => {
      if (code !== 200) return;
      Invoke.userData.setUserInfo(updateData);
      callback?.call(target as T, code, updateData);
      const gift = result?.isFirstRename && publicValue('initial_item_discount', true);
      if (gift && gift.length >= 2) Invoke.Loader.loadPrefab(FIRST_GIFT, 'Modal');
    });
  }
}

// The next chapter would show itself beneath it.
PopupManager.getInstance().holdWhile(() => Invoke.Loader.isOpenPrefab(FIRST_GIFT));
