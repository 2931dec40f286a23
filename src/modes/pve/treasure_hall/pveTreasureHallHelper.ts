import { BATTLE_SCENE } from '@/battle/BattleGNS';
import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { DAY, TimeTool } from '@/core/TimeTool';
import { newPrivilegeHelper } from '@/economy/pay/newPrivilegeHelper';
import { modeStates } from '../hub/timedModes';

declare module '@/core/tables' {
  interface Tables {
    fb_ownboss_config: { name: string; value: readonly number[] };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    treasureData: TreasureData;
  }
}

/** What the server keeps of the player in the treasure hall; the mode adds what it reads. */
export interface TreasureData {
  /** The battles of the day. */
  battleNum?: number;
}

/** The battles that a privilege adds. */
const PRIVILEGE = '9_0_1';

/** The treasure hall, a boss that can be fought on some days of the week. */
export class pveTreasureHallHelper {
  static get treasureData(): TreasureData {
    return Invoke.userData.getUserInfo().treasureData ?? {};
  }

  static getFreeNum(): number {
    const free = setting('free_time_day').reduce((sum, count) => sum + count, 0);
    return free + newPrivilegeHelper.getValueByKey(PRIVILEGE).num;
  }

  static getBattleNum(): number {
    return Math.max(0, pveTreasureHallHelper.treasureData.battleNum ?? 0);
  }

  static isOpen(): boolean {
    return setting('open_day').includes(weekday());
  }

  /** The end of the day. */
  static getEndTime(): number {
    return TimeTool.getNextDayServerRefreshTime();
  }

  /** The next opening. */
  static getStarTime(): number {
    const today = weekday();
    const days = setting('open_day');
    const next = days.find((day) => day > today) ?? 7 + (days[0] ?? today);
    return TimeTool.getLastDayServerRefreshTime() + (next - today) * DAY;
  }
}

const setting = (name: string): readonly number[] =>
  Invoke.Config.getRowAttr('fb_ownboss_config', 'name', name, 'value') ?? [];

/** From 1, Monday, to 7. */
const weekday = (): number => Invoke.userData.getServerRefreshMoment().day() || 7;

modeStates[BATTLE_SCENE.TREASUREHALL_UNREAL] = () => {
  const isOpen = pveTreasureHallHelper.isOpen();
  return {
    isOpen,
    until: isOpen ? pveTreasureHallHelper.getEndTime() : pveTreasureHallHelper.getStarTime(),
    tries: isOpen
      ? { free: pveTreasureHallHelper.getFreeNum(), used: pveTreasureHallHelper.getBattleNum() }
      : undefined,
  };
};
