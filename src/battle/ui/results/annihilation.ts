import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    fb_madestroy_score: {
      score: number;
      score_desc: string;
      /** From the first of these rounds on, and before the second. */
      win_round: readonly [first: number, end: number];
    };
    fb_madestroy_config: { name: string; value: readonly number[] };
  }
}

/** How an annihilation battle was settled. */
export interface Annihilation {
  score: number;
  round: number;
  rewards: ItemAmount[];
  /** What lies on the cards that nobody won. */
  fakeRewards: ItemAmount[];
  pass_score?: number;
}

export const scoreName = (score: number): string =>
  Invoke.Config.getRowAttr('fb_madestroy_score', 'score', score, 'score_desc') ?? '';
