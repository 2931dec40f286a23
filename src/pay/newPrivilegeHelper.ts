import { askOr } from '@/net/ask';
import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { noteUse } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { onUserData } from '@/net/loginData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import type { RewardsReply } from './netPayHelper';

declare module '@/core/tables' {
  interface Tables {
    chargePrivilege2: {
      id: number;
      /** A flat list; the keys of values say what stands where. */
      right: readonly number[];
      /** What has to be paid for a monthly card, in cents; the product of the others. */
      data: number;
      /** The list that shows it, and its place there. */
      group: readonly [group: number, order: number];
      unlock_system: number;
      /** What the screens say of it: rows of `chargePrivilegeC2`. */
      client_right: readonly number[];
      day_award: readonly ItemAmount[];
      day_drop: readonly ItemAmount[];
      /** What it holds, as its own screen shows it. */
      drop: readonly ItemAmount[];
    };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    privilegeData: Record<number, PrivilegeRecord>;
  }
}

export interface PrivilegeRecord {
  /** Until when it is in force, in milliseconds. */
  effectiveTime: number;
  /** Today's reward was taken. */
  dayDrop?: unknown;
  /** What was paid towards it, in cents. */
  totalPayNum?: number;
}

/** Privileges by their ids. */
export const PRIVILEGID = {
  DIAMOND_0: 1,
  WORKSHOP: 2,
  BUILD: 3,
  DIAMOND_1: 4,
  DISPATCH_0: 5,
  MONTHLYCARD1: 6,
  MONTHLYCARD2: 7,
  EXCLUSIVEPRIVILEGE: 9,
  REINFORCEBUILD: 10,
} as const;

/** What privileges are worth: the privilege, the place of the value's id and that of the value. */
export const PRIVILEGTYPE = {
  WORKSHOPFREE: '2_0_1',
  WORKSHOPSPEED: '2_2_3',
  TREASUREHALL: '9_0_1',
  PVEBATTLEDIMON: '9_4_5',
  MIDASFREE: '9_6_7',
  REINFORCEBUILDWISH: '10_0_1',
  REINFORCEBUILDNUM: '10_2_3',
  /** In ten-thousandths of the price. */
  REINFORCEBUILDDIS: '10_4_5',
} as const;

const CARDS = [PRIVILEGID.MONTHLYCARD1, PRIVILEGID.MONTHLYCARD2] as const;

/** The player's privileges, which last for a time. */
export class newPrivilegeHelper {
  static getInfoById(id: number): PrivilegeRecord | null {
    noteUse('privilegeData');
    return Invoke.userData.getUserInfo().privilegeData?.[id] ?? null;
  }

  static getEffectiveTimeById(id: number): number {
    return newPrivilegeHelper.getInfoById(id)?.effectiveTime ?? 0;
  }

  /** `num` is 0 once the privilege has ended. */
  static getValueByKey(key: string): { id: number; num: number } {
    const [privilege = 0, id = 0] = key.split('_').map(Number);
    const isInForce = newPrivilegeHelper.getEffectiveTimeById(privilege) >= Invoke.userData.getServerTime();
    return { id, num: isInForce ? newPrivilegeHelper.getPromisedValue(key) : 0 };
  }

  /** The same for whoever may buy it. */
  static getPromisedValue(key: string): number {
    const [privilege = 0, , place = 0] = key.split('_').map(Number);
    return Invoke.Config.getRowAttr('chargePrivilege2', 'id', privilege, 'right')?.[place] ?? 0;
  }

  static getTotalPayNumById(id: number): number {
    return newPrivilegeHelper.getInfoById(id)?.totalPayNum ?? 0;
  }

  static getExclusivePrivilegeId(): number {
    return PRIVILEGID.EXCLUSIVEPRIVILEGE;
  }

  static isInForce(id: number): boolean {
    return newPrivilegeHelper.getEffectiveTimeById(id) > Invoke.userData.getServerTime();
  }

  // ---- Requests

  static buyPrivilege(privilegeId: number, done?: (reply: RewardsReply) => void): void {
    request('buyPrivilege', privilegeId, done);
  }

  /** Takes today's reward. */
  static receive(privilegeId: number, done?: (reply: RewardsReply) => void): void {
    request('receive', privilegeId, done);
  }

  // ---- The monthly cards

  /** Whether today's reward of the first or second card waits. */
  static getReceiveMonthlyCardRed(card: number): number {
    const id = CARDS[card - 1];
    return Number(newPrivilegeHelper.isInForce(id) && !newPrivilegeHelper.getInfoById(id)?.dayDrop);
  }

  /** Activates the cards that the player has paid enough for; 1 if there was one. */
  static getFreeMonthlyCardRed(): number {
    const earned = CARDS.filter(isEarned);
    for (const id of earned) newPrivilegeHelper.buyPrivilege(id);
    return Number(earned.length > 0);
  }
}

/** Whether enough was paid for a card that isn't in force. */
function isEarned(id: number): boolean {
  const needed = Invoke.Config.getRowAttr('chargePrivilege2', 'id', id, 'data') ?? Number.POSITIVE_INFINITY;
  const { getInfoById, isInForce, getTotalPayNumById } = newPrivilegeHelper;
  return getInfoById(id) !== null && !isInForce(id) && getTotalPayNumById(id) >= needed;
}

function request(what: string, privilegeId: number, done?: (reply: RewardsReply) => void): void {
  askOr(`game.privilegeHandler.${what}`, { privilegeId }, (reply) => done?.(reply as RewardsReply));
}

/** An earned card calls, too: until the player activates it, each day passes without its reward. */
const cardCalls = (card: number): number =>
  newPrivilegeHelper.getReceiveMonthlyCardRed(card) || Number(isEarned(CARDS[card - 1]));
ReminderProxy.registerCommand(Red.receiveMonthlyCard1, () => cardCalls(1));
ReminderProxy.registerCommand(Red.receiveMonthlyCard2, () => cardCalls(2));
ReminderProxy.registerCommand(Red.receiveMonthlyCard, () => cardCalls(1) || cardCalls(2));
onUserData('privilegeData', (_, isChange) => {
  for (const red of [Red.receiveMonthlyCard, Red.receiveMonthlyCard1, Red.receiveMonthlyCard2, Red.FREEMIDAS]) {
    ReminderProxy.changeValue(red);
  }
  if (isChange) Invoke.Event.emit(EventKeyEnum.EXCLUSIVEPRIVILEGEFLUSH);
});
