import { Invoke } from '@/core/services';
import type { AttrMap } from '@/hero/HeroRecord';
import type { ItemAmount } from '@/player/bag/ItemAmount';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { addToShip } from '../carrier/core/shipBonuses';

declare module '@/player/userInfo' {
  interface UserInfo {
    meritoriousData: MeritoriousData;
  }
}

declare module '@/core/tables' {
  interface Tables {
    meritorious_lev: MeritLevelRow;
  }
}

export interface MeritoriousData {
  level?: number;
  /** The steps bought within the level. */
  upNum?: number;
  /** The levels whose honour reward was taken. */
  exchargeArr?: number[];
}

interface MeritLevelRow {
  lev: number;
  /** The price of one step; so many steps make the level. */
  cost: ItemAmount[];
  need_num: number;
  /** What the level gives to the ship, and each step on top. */
  atk: number;
  hp_max: number;
  dam: number;
  hit_magic: number;
  temporary_atk: number;
  temporary_hp_max: number;
  /** The skills that come with the merit ranks. */
  skill_id: number[];
}

/** The red dot waits until so many steps are affordable. */
const STEPS_AT_ONCE = 5;

/** The rules of the merit ranks. */
export class meritoriousHelper {
  static getSerData(): MeritoriousData {
    return Invoke.userData.getUserInfo().meritoriousData ?? {};
  }

  /** What the merit level and its steps give to the ship. */
  static getShipAttr(): AttrMap {
    const { level, upNum = 0 } = meritoriousHelper.getSerData();
    const row = level === undefined ? null : Invoke.Config.getRowInfo('meritorious_lev', 'lev', level);
    if (!row) return {};
    return {
      atk: row.atk + upNum * (row.temporary_atk || 0),
      hp_max: row.hp_max + upNum * (row.temporary_hp_max || 0),
      dam: row.dam,
      hit_magic: row.hit_magic,
    };
  }

  /** 1 when several steps are affordable, also those that reach into the next level. */
  static registerReminder(): number {
    const { level = 0, upNum = 0 } = meritoriousHelper.getSerData();
    const row = Invoke.Config.getRowInfo('meritorious_lev', 'lev', level, true);
    if (!row?.cost?.length || !row.need_num) return 0;
    const here = Math.min(STEPS_AT_ONCE, row.need_num - upNum);
    const next = Invoke.Config.getRowAttr('meritorious_lev', 'lev', level + 1, 'cost', true, true) || [];
    return Number(isAffordable(row.cost, here) && isAffordable(next, STEPS_AT_ONCE - here));
  }
}

const isAffordable = (cost: readonly ItemAmount[], times: number): boolean =>
  Invoke.Bag.isHaveNeed(cost.map(({ id, num }) => ({ id, num: num * times })));

addToShip(meritoriousHelper.getShipAttr);
ReminderProxy.registerCommand(Red.CarrierMeritorious, () => meritoriousHelper.registerReminder());
