import type { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import type { HeroRecord } from './HeroRecord';

declare module '@/player/userInfo' {
  interface UserInfo {
    /** By the unit's key. */
    rentHeroData: Record<string, LentHero>;
  }
}

/** A unit that the game lends the player to try it. */
interface LentHero {
  hero: HeroRecord;
  /** In milliseconds of the server's clock. */
  endTime: number;
  /** Where it may fight, and how often; by scene, or by scene, "_" and sub-type. */
  battles: Record<string, BattleCount>;
}

export interface BattleCount {
  count: number;
  /** 0 for as often as the player likes. */
  limit: number;
}

export interface TryHero extends HeroRecord {
  c_isTry: true;
  c_try_endTime: number;
}

/** A battle that begins in the last second would end without the unit. */
const LAST_MOMENT = 1000;

/** They may come without their worth. */
const reckoned = (unit: HeroRecord): HeroRecord =>
  unit.combat ? unit : Invoke.heroData.updateSingleHeroAttr({ ...unit }, false)!;

/** The units that the player may try for a while. */
export class rentHeroData {
  private static lent(): Record<string, LentHero> {
    return Invoke.userData.getUserInfo().rentHeroData ?? {};
  }

  static getRentHeros(): TryHero[] {
    return Object.values(rentHeroData.lent()).map(({ hero, endTime }) => ({
      ...reckoned(hero),
      c_isTry: true,
      c_try_endTime: endTime,
    }));
  }

  /** From when on the units fight no more. */
  static getEnds = (): number[] => Object.values(rentHeroData.lent()).map(({ endTime }) => endTime - LAST_MOMENT);

  /** The player's own units stay. */
  static isOver({ c_try_endTime = Number.POSITIVE_INFINITY }: Partial<TryHero>): boolean {
    return Invoke.userData.getServerTime() >= c_try_endTime - LAST_MOMENT;
  }

  static isEnableBattleScene(scene: BATTLE_SCENE): boolean {
    const isThere = (key: string) => Number.parseInt(key, 10) === scene;
    return Object.values(rentHeroData.lent()).some(({ battles }) => Object.keys(battles).some(isThere));
  }

  static isLimitBattleCount(idAlias: string, scene: BATTLE_SCENE, subType?: number | null): boolean {
    const info = rentHeroData.getLimitBattleCountInfo(idAlias, scene, subType);
    return info !== null && info.limit > 0 && info.count >= info.limit;
  }

  static getLimitBattleCountInfo(idAlias: string, scene: BATTLE_SCENE, subType?: number | null): BattleCount | null {
    const battles = rentHeroData.lent()[idAlias]?.battles;
    return battles?.[`${scene}_${subType}`] ?? battles?.[scene] ?? null;
  }
}
