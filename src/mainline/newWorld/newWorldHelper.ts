import { Invoke } from '@/core/services';
import type { AttrMap } from '@/hero/HeroRecord';
import { raiseShip } from '@/units/carrier/core/shipBonuses';

declare module '@/core/tables' {
  interface Tables {
    /** What a recovery level gives to the ship and to the units. */
    recovery_lv: {
      lv: number;
      exp: number;
      captain_hp: number;
      captain_atk: number;
      hero_hp: number;
      hero_atk: number;
    };
  }
}

/** The rules and requests of the new world. */
export class newWorldHelper {
  /** What recovery gives to the ship. */
  static getRecoveryData(): AttrMap {
    const level = Invoke.userData.getUserInfo().newWorldData?.recoveryLevel;
    const row = level ? Invoke.Config.getRowInfo('recovery_lv', 'lv', level) : null;
    return { hp_max: row?.captain_hp ?? 0, atk: row?.captain_atk ?? 0 };
  }
}

raiseShip(() => newWorldHelper.getRecoveryData());
