import { Invoke } from '@/core/services';
import type { AttrMap } from '@/hero/HeroRecord';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import type { ItemAmount } from '@/player/bag/ItemAmount';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { addToShip } from '../carrier/core/shipBonuses';

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The captain's skill level. */
    skillLevel: number;
    inheritData: InheritData;
  }
}

declare module '@/core/tables' {
  interface Tables {
    captain_skill_lv: {
      lv: number;
      /** The ship's attributes, one in each entry. */
      shipAtt: AttrMap[];
      /** The price of the next level; an entry without an id marks the last one. */
      need: Partial<ItemAmount>[];
    };
    /** The captain's tasks: ids of table `task`. */
    captain_skill_unlock: { id: number };
  }
}

export interface InheritData {
  /** The captain's title has yet to be named, which is free once. */
  modifyTitleNameStatus?: number;
}

/** The rules and requests of the captain's skill. */
export class meritoriousCaptainHelper {
  /** Asks the server for the captain's state; what has changed arrives as pushes. */
  static enter(data: object, callback?: (reply: RouteResponse) => void): void {
    Invoke.Net.request('game.shipHandler.enter', data, (reply) => {
      if (reply.code === 200) callback?.(reply);
    });
  }

  /** What the captain's skill gives to the ship. */
  static getCaptainLvAdd(): AttrMap {
    return Object.assign({}, ...(skillRow()?.shipAtt || []));
  }

  /** Whether the reward of every captain task was taken. */
  static isCaptainTaskCompleteAll(): boolean {
    const tasks = Invoke.Config.get('captain_skill_unlock');
    if (!tasks) return false;
    for (let i = 0; i < tasks.size(); i++) {
      if (!Invoke.taskData.isReceiveByTaskId(tasks.getRow(i)!.getValFromColName('id'))) return false;
    }
    return true;
  }

  /** The title waits for its first name. */
  static canNameTitle(): boolean {
    const { inheritData } = Invoke.userData.getUserInfo();
    return Boolean(inheritData?.modifyTitleNameStatus) && meritoriousCaptainHelper.isCaptainTaskCompleteAll();
  }

  static canRaiseSkill(): boolean {
    if (!meritoriousCaptainHelper.isCaptainTaskCompleteAll()) return false;
    const need = skillRow()?.need || [];
    return need.length > 0 && need.every(({ id, num = 0 }) => id && Invoke.Bag.getPropertyCount(id) >= num);
  }
}

function skillRow() {
  const { skillLevel = 0 } = Invoke.userData.getUserInfo();
  return Invoke.Config.getRowInfo('captain_skill_lv', 'lv', skillLevel, true);
}

addToShip(meritoriousCaptainHelper.getCaptainLvAdd);
ReminderProxy.registerCommand(Red.meritoriousPeopleSkill, () => meritoriousCaptainHelper.canNameTitle());
ReminderProxy.registerCommand(Red.meritoriousPeopleSkillUp, () => meritoriousCaptainHelper.canRaiseSkill());
