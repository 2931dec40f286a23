import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { RankRewardBand } from '@/rankings/rankList';
import type { GuildBossEntry } from '../core/GuildBosses';

declare module '@/core/tables' {
  interface Tables {
    /** The other columns are the bosses', each with a row of table `drop`. */
    guildBossReward: { min_rank: number; max_rank: number; [column: string]: number };
    guildBossWeek: { min_rank: number; max_rank: number; reward: number };
  }
}

const bandOf = (min_rank: number, max_rank: number, drop: number): RankRewardBand => ({
  min_rank,
  max_rank,
  reward: Invoke.Bag.getRewardsByDropId(drop),
});

/** What the damage done to a boss brings. */
export const bossBands = ({ defeat_reward }: GuildBossEntry): RankRewardBand[] =>
  Invoke.Config.getRowInfos('guildBossReward').map((row) => bandOf(row.min_rank, row.max_rank, row[defeat_reward]));

/** What guilds get for a week. */
export const weeklyBands = (): RankRewardBand[] =>
  Invoke.Config.getRowInfos('guildBossWeek').map((row) => bandOf(row.min_rank, row.max_rank, row.reward));

/** What a place brings; those behind the last band get as much as its places. */
export const rewardOfRank = (bands: readonly RankRewardBand[], rank: number): readonly ItemAmount[] =>
  (bands.find(({ min_rank, max_rank }) => min_rank <= rank && rank <= max_rank) ?? bands.at(-1))?.reward ?? [];
