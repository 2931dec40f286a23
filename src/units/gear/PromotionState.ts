import '@/bag/BagManager';
import { Invoke } from '@/core/services';
import { ofPlayer } from '@/net/loginData';
import { equipConfig } from './forge';

/** Only a slot that is blessed so far is remembered. */
const FIRST_REMEMBERED = 3;

/** A screen holds what the player has chosen there to strengthen a piece with: another one may lie beneath. */
export interface StrengthChoice {
  /** How many of each material. */
  equipStrongMat: Record<string, number>;
  /** The level that these lead to, and the last one of the piece's star. */
  equipStrongPreLev: Readonly<{ currEquipLev: number; currEquipMaxLev: number }>;
}

/** What the screens that develop a piece of equipment share while they are open. */
@ofPlayer
export class PromotionState {
  static equipForgeExp = 0;
  static equipForgeExpMax = 0;
  static equipStrongBlessLev = 0;

  // ---- Strengthening

  static initEquipStrongMat({ equipStrongMat }: StrengthChoice): void {
    for (const [id] of equipConfig('equip_upgrade') ?? []) equipStrongMat[id] = 0;
  }

  static setEquipStrongMat(choice: StrengthChoice, id: number, count: number): void {
    if (Object.keys(choice.equipStrongMat).length === 0) PromotionState.initEquipStrongMat(choice);
    choice.equipStrongMat[id] = count;
  }

  /** Some of what was chosen may be used up by now. */
  static getEquipStrongMat({ equipStrongMat }: StrengthChoice, id: number): number {
    return Math.min(equipStrongMat[id] ?? 0, Invoke.Bag.getPropertyCount(id));
  }

  static clearEquipStrongMat(choice: StrengthChoice): void {
    choice.equipStrongMat = {};
  }

  /** Without a cap the old one stays. */
  static setEquipStrongPreLev(choice: StrengthChoice, currEquipLev: number, cap = 0): void {
    const currEquipMaxLev = cap || choice.equipStrongPreLev.currEquipMaxLev;
    choice.equipStrongPreLev = { currEquipLev, currEquipMaxLev };
  }

  static getEquipStrongPreLev({ equipStrongPreLev }: StrengthChoice): StrengthChoice['equipStrongPreLev'] {
    return equipStrongPreLev;
  }

  static cleanEquipStrongPreLev(choice: StrengthChoice): void {
    choice.equipStrongPreLev = { currEquipLev: 0, currEquipMaxLev: 0 };
  }

  // ---- Forging

  static setEquipForgeExp(experience: number, max: number): void {
    PromotionState.equipForgeExp = experience;
    PromotionState.equipForgeExpMax = max;
  }

  static getEquipForgeExp(): number {
    return PromotionState.equipForgeExp;
  }

  static getEquipForgeExpMax(): number {
    return PromotionState.equipForgeExpMax;
  }

  static cleanEquipForgeExp(): void {
    PromotionState.setEquipForgeExp(0, 0);
  }

  // ---- Blessing

  static setEquipStrongBlessLev(level: number): void {
    if (level >= FIRST_REMEMBERED) PromotionState.equipStrongBlessLev = level;
  }

  static getEquipStrongBlessLev(): number {
    return PromotionState.equipStrongBlessLev;
  }
}
