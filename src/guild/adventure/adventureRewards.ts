/*
 * Turns the rank table of the guild adventure into reward bands for one stage and one of its two
 * rankings. The extra contribution is stored as a bare number and becomes an item only here, using
 * the item id from the adventure settings.
 */
import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { RankRewardBand } from '@/rankings/rankList';
import { adventureSetting } from './guildAdventureHelper';

declare module '@/core/tables' {
  interface Tables {
    guild_adv_rank: {
      stage_id: number;
      id: RankReward;
      min_rank: number;
      max_rank: number;
      reward: readonly ItemAmount[];
      /** Comes on top, in an item of its own. */
      contribution: number;
    };
  }
}

/** The two rankings of each stage. */
export enum RankReward {
  contribution = 1,
  endless,
}

/** What the places of a stage's ranking bring. */
export function rankBands(stageId: number, ranking: RankReward): RankRewardBand[] {
  const rows = Invoke.Config.getRowInfos('guild_adv_rank', 'stage_id', stageId);
  const [contributionItem = 0] = adventureSetting('contribution_item');
  return rows
    .filter(({ id }) => Number(id) === ranking)
    .map(({ min_rank, max_rank, reward, contribution }) => {
      // Only endless rows with a contribution other than 0 get the extra item: two rewards and a
      // contribution of 30 make three items.
      const hasMore = ranking === RankReward.endless && contribution;
      const more = hasMore ? [{ id: contributionItem, num: contribution }] : [];
      return { min_rank, max_rank, reward: [...reward, ...more] };
    });
}
