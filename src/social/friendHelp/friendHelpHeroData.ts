import '@/core/ConfigManager';
import { BATTLE_SCENE } from '@/battle/BattleGNS';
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
  /** In how many battles rented units have fought today, by kind of battle. */
  pveRentCount?: Record<string, number>;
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
}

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
    const isDrill = scene === BATTLE_SCENE.PVE_VIR;
    const count = friendHelpData.pveRentCount?.[isDrill ? `${scene}_${floorType}` : scene] ?? 0;
    const limit = Invoke.Config.getRowAttr('friendHelp', 'id', isDrill ? `${row}${floorType}` : row, 'value');
    return count >= (limit?.[0] ?? 0);
  }
}
