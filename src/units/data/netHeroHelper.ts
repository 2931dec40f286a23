import { noteUse } from '@/core/followCounts';
import { Invoke } from '@/core/services';

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The highest star that each unit ever reached. */
    heroStarMap: Record<string, number>;
  }
}

/** The stars that the player's units have reached, also those that are gone. */
export class netHeroHelper {
  static getHeroTopStarList(): { heroId: number; heroStar: number }[] {
    const stars = Invoke.userData.getUserInfo().heroStarMap ?? {};
    return Object.entries(stars).map(([id, heroStar]) => ({ heroId: Number.parseInt(id, 10), heroStar }));
  }

  static getHeroTopStar(heroId: number): number {
    noteUse('heroStarMap');
    return Invoke.userData.getUserInfo().heroStarMap?.[heroId] ?? 0;
  }
}
