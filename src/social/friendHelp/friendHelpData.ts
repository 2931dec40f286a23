import { Invoke } from '@/core/services';
import '@/player/userData';

declare module './friendHelpHeroData' {
  interface FriendHelpData {
    /** The player's own units on offer, by their keys. */
    heroMap?: Record<string, unknown>;
  }
}

/** What friends help each other with. */
export class friendHelpData {
  /** 1 while the player offers the unit to friends. */
  static getIsLeasedByIdAlias(idAlias: string): 0 | 1 {
    return idAlias in (Invoke.userData.getUserInfo().friendHelpData?.heroMap ?? {}) ? 1 : 0;
  }
}
