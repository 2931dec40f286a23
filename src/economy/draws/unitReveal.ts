import type { ItemAmount } from '@/player/bag/ItemAmount';

/**
 * Shows the new units among some rewards one by one. The recruitment brings the screen for it and sets both functions;
 * until then nothing is picked.
 */
export const unitReveal = {
  /** Keeps those that are to be shown, and says how many they are. */
  setPopReward: (_rewards: readonly ItemAmount[]): number => 0,
  showPopReward: (closed: () => void): void => closed(),
};
