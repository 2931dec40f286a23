import '@/core/ConfigManager';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    /** The limits of friend help; the first value counts. */
    friendHelp: { id: string; value: number[] };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    friendHelpData: FriendHelpData;
  }
}

/** Units that friends lend each other. */
export interface FriendHelpData {
  /** Friends' units that the player has rented, by their owner and key. */
  rentHeroMap?: Record<string, Record<string, RentUnitRecord>>;
  /** Friends' units on offer, by their owner. */
  enableRentHeroMap?: Record<string, Record<string, RentUnitRecord>>;
  /** The player's own units on offer, by their keys. */
  heroMap?: Record<string, OfferedUnitRecord>;
  /** 1 while the server lends the player's units by itself. */
  bAutoRent?: 0 | 1;
  /** In how many battles rented units have fought today, by kind of battle. */
  pveRentCount?: Record<string, number>;
  /** How many units the player has ever rented, and lent. */
  rentCount?: number;
  borrowCount?: number;
}

export interface RentUnitRecord {
  /** The owner, and the unit's key there. */
  userId: number;
  heroIdAlias: string;
  heroId: number;
  level: number;
  syncLevel: number;
  star: number;
  combat: number;
  /** How often it was rented today. */
  count?: number;
  id?: number;
}

export type OfferedUnitRecord = Pick<RentUnitRecord, 'heroId' | 'level' | 'syncLevel' | 'star'>;

/** By scene: the row that limits its battles. */
const LIMITS: { [scene in BATTLE_SCENE]?: string } = {
  [BATTLE_SCENE.PVE_VIR]: 'virtual_drill_floor_type',
  [BATTLE_SCENE.PVE_PLANE]: 'crackDash',
  [BATTLE_SCENE.PVE_FORT]: 'fort',
  [BATTLE_SCENE.PVE_THUNDERSPACE]: 'thunderSpace',
};

/** What a rented unit is called in line-ups. */
export const battleIdOf = ({ userId, heroIdAlias }: RentUnitRecord): string => `fh,${userId},${heroIdAlias}`;

/** The units of friends that may fight for the player. */
export class friendHelpHeroData {
  static getFriendHelpHeros(): RentUnitRecord[] {
    const { rentHeroMap = {} } = Invoke.userData.getUserInfo().friendHelpData ?? {};
    return Object.values(rentHeroMap).flatMap((units) => Object.values(units));
  }

  static getHeroInfoBattleIdAlias(battleId: string): RentUnitRecord | undefined {
    return friendHelpHeroData.getFriendHelpHeros().find((unit) => battleIdOf(unit) === battleId);
  }

  static isEnableBattleScene(scene: BATTLE_SCENE): boolean {
    return scene in LIMITS;
  }

  /** Whether no rented unit may fight there (any more today); the virtual drill counts each of its floor types. */
  static isLimitBattleCount(scene: BATTLE_SCENE, floorType?: number): boolean {
    const row = LIMITS[scene];
    if (!row) return true;
    const { friendHelpData } = Invoke.userData.getUserInfo();
    if (!friendHelpData) return false;
    const { count, limit } = friendHelpHeroData.getBattleCount(scene, floorType);
    return count >= limit;
  }

  /** In how many battles there rented units have fought today, and in how many they may. */
  static getBattleCount(scene: BATTLE_SCENE, floorType?: number): { count: number; limit: number } {
    const type = scene === BATTLE_SCENE.PVE_VIR ? floorType : undefined;
    const { pveRentCount } = Invoke.userData.getUserInfo().friendHelpData ?? {};
    const count = pveRentCount?.[type === undefined ? scene : `${scene}_${type}`] ?? 0;
    const row = `${LIMITS[scene]}${type ?? ''}`;
    return { count, limit: Invoke.Config.getRowAttr('friendHelp', 'id', row, 'value')?.[0] ?? 0 };
  }
}
