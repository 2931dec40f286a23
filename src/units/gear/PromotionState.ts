import '@/bag/BagManager';
import { Invoke } from '@/core/services';
import { ofPlayer } from '@/net/loginData';
import { equipConfig } from './forge';

/** Only a slot that is blessed so far is remembered. */
const FIRST_REMEMBERED = 3;

/** What the screens that develop a piece of equipment share while they are open. */
@ofPlayer
export class PromotionState {
  /** How many of each material are chosen. */
  static equipStrongMat: Record<string, number> = {};
  /** The level that these lead to, and the last one of the piece's star. */
  static equipStrongPreLev = { currEquipLev: 0, currEquipMaxLev: 0 };
  static equipForgeExp = 0;
  static equipForgeExpMax = 0;
  static equipStrongBlessLev = 0;

  // ---- Strengthening

  static initEquipStrongMat(): void {
    for (const [id] of equipConfig('equip_upgrade') ?? []) PromotionState.equipStrongMat[id] = 0;
  }

  static setEquipStrongMat(id: number, count: number): void {
    if (Object.keys(PromotionState.equipStrongMat).length === 0) PromotionState.initEquipStrongMat();
    PromotionState.equipStrongMat[id] = count;
  }

  /** Some of what was chosen may be used up by now. */
  static getEquipStrongMat(id: number): number {
    return Math.min(PromotionState.equipStrongMat[id] ?? 0, Invoke.Bag.getPropertyCount(id));
  }

  static clearEquipStrongMat(): void {
    PromotionState.equipStrongMat = {};
  }

  /** Without a cap the old one stays. */
  static setEquipStrongPreLev(level: number, cap = 0): void {
    const { equipStrongPreLev } = PromotionState;
    equipStrongPreLev.currEquipLev = level;
    if (cap) equipStrongPreLev.currEquipMaxLev = cap;
  }

  static getEquipStrongPreLev(): Readonly<{ currEquipLev: number; currEquipMaxLev: number }> {
    return PromotionState.equipStrongPreLev;
  }

  static cleanEquipStrongPreLev(): void {
    PromotionState.equipStrongPreLev = { currEquipLev: 0, currEquipMaxLev: 0 };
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
