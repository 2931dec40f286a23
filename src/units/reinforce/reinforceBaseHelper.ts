import '@/core/ConfigManager';
import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    /** A single row. */
    reinforce_Config: {
      id: number;
      /** [step, its highest level], rising. */
      lev: [number, number][];
      /** [step, the slots that are open from it on], rising. */
      empty: [number, number][];
    };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    reinforceCultivateData: { baseLevel?: number };
  }
}

const config = (column: 'lev' | 'empty'): [number, number][] =>
  Invoke.Config.getRowAttr('reinforce_Config', 'id', 1, column) ?? [];

/** The first step whose number is high enough. */
const stepFor = (pairs: [number, number][], wanted: number): number | null =>
  pairs.find(([, reached]) => reached >= wanted)?.[0] ?? null;

/** The base of the supporting robots: its steps open the slots in which they fight. */
export class reinforceBaseHelper {
  static getBaseLevel(): number {
    return Invoke.userData.getUserInfo().reinforceCultivateData?.baseLevel ?? 0;
  }

  static getBaseStepByLv(level: number): number {
    return stepFor(config('lev'), level) ?? 1;
  }

  /** The step that opens a slot from 1 to 4. */
  static getStepUnlockEmpty(slot: number): number | null {
    return stepFor(config('empty'), slot);
  }

  static isUnlockByEmpty(slot: number): boolean {
    const step = reinforceBaseHelper.getBaseStepByLv(reinforceBaseHelper.getBaseLevel());
    return step >= (reinforceBaseHelper.getStepUnlockEmpty(slot) ?? 0);
  }
}
