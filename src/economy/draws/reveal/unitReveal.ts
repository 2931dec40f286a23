import type { ItemAmount } from '@/bag/ItemAmount';
import { ItemType } from '@/bag/itemKinds';
import { buildHelper } from '@/economy/draws/buildHelper';
import { ofPlayer } from '@/net/loginData';
import { autoDisassemble } from './autoDisassemble';
import { openReveal, typeOf } from './drawing';

/** The units that wait to be shown. */
const waiting = ofPlayer({ units: [] as readonly ItemAmount[] });

/**
 * Shows the new units among rewards that were no draw, one by one:
 *
 *     if (unitReveal.setPopReward(rewards) > 0) unitReveal.showPopReward(() => this.goOn());
 */
export const unitReveal = {
  /** Keeps the units that are new or have risen, or all of them if forced, and says how many they are. */
  setPopReward(rewards: readonly ItemAmount[], force = false): number {
    const news = buildHelper.getDiffHeroStarMap();
    waiting.units = rewards.filter(({ id }) => typeOf(id) === ItemType.unit && (force || id in news));
    return waiting.units.length;
  },

  showPopReward(closed?: () => void): void {
    const { units } = waiting;
    if (units.length === 0) return;
    buildHelper.setDiffHeroStarMap();
    openReveal(units, null, () => {
      closed?.();
      autoDisassemble(units);
    });
  },
};
