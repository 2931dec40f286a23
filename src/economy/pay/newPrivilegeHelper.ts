import '@/core/ConfigManager';
import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    /** `right` is a flat list; the keys of values say what stands where. */
    chargePrivilege2: { id: number; right: readonly number[] };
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
export const PRIVILEGID = { MONTHLYCARD2: 7 } as const;

/** What privileges are worth: the privilege, the place of the value's id and that of the value. */
export const PRIVILEGTYPE = {
  WORKSHOPFREE: '2_0_1',
  WORKSHOPSPEED: '2_2_3',
} as const;

/** The player's privileges, which last for a time. */
export class newPrivilegeHelper {
  static getInfoById(id: number): PrivilegeRecord | null {
    return Invoke.userData.getUserInfo().privilegeData?.[id] ?? null;
  }

  static getEffectiveTimeById(id: number): number {
    return newPrivilegeHelper.getInfoById(id)?.effectiveTime ?? 0;
  }

  /** `num` is 0 once the privilege has ended. */
  static getValueByKey(key: string): { id: number; num: number } {
    const [privilege = 0, id = 0, place = 0] = key.split('_').map(Number);
    const isInForce = newPrivilegeHelper.getEffectiveTimeById(privilege) >= Invoke.userData.getServerTime();
    const right = isInForce ? Invoke.Config.getRowAttr('chargePrivilege2', 'id', privilege, 'right') : null;
    return { id, num: right?.[place] ?? 0 };
  }
}
