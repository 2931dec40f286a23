import { Invoke } from '@/core/services';

declare module '@/player/userInfo' {
  interface UserInfo {
    dimensionWarData: DimensionWarRecord;
  }
}

/** A run through the dimension war. */
export interface DimensionWarRecord {
  /** What is left of the units that were damaged, from 0 to 1. */
  hpRateMap?: Record<string, number>;
}

/** The dimension war, in which units keep their damage from one battle to the next. */
export class DimensionWarHelper {
  static getDimensionWarData(): DimensionWarRecord {
    return Invoke.userData.getUserInfo().dimensionWarData ?? {};
  }

  /** 0 when the unit is destroyed. */
  static getHpRateByIdAlias(idAlias: string): number {
    return DimensionWarHelper.getDimensionWarData().hpRateMap?.[idAlias] ?? 1;
  }
}
