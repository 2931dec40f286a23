import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { LookUp } from '@/core/tables';
import { UnlockManager } from '@/player/UnlockManager';
import type { RankRewardBand } from './rankList';

/** The first places of the fortress bring more from then on. */
const BETTER_FORTRESS = 196;

/**
 * The bands of a table, with the rewards of one of its columns:
 *
 *     bandsOf('fb_mine_rank', 'daily_items')
 *     bandsOf('fb_fort_rank', 'daily_items', 'type', 2)   // the rows of one kind
 */
export function bandsOf(table: string, reward = 'reward', column?: string, value?: LookUp): RankRewardBand[] {
  return Invoke.Config.getRowInfos<string>(table, column, value).map((row) => ({
    min_rank: row.min_rank as number,
    max_rank: row.max_rank as number,
    reward: (row[reward] as ItemAmount[] | undefined) ?? [],
  }));
}

const fort = (kind: number) => () => bandsOf('fb_fort_rank', 'daily_items', 'type', kind);
const starMap = (type: number) => () => bandsOf('colstarRankreward', 'reward', 'type', type);

/**
 * What places bring, by the name of the ranking. A mode that isn't here adds itself:
 *
 *     rankBands.adventure = () => bandsOf('guild_adv_rank');
 */
export const rankBands: Record<string, () => RankRewardBand[]> = {
  pve2_1: fort(2),
  pve2_2: fort(3),
  pve2_3: fort(1),
  pve2_4: fort(4),
  pve4: () => {
    const isBetter = UnlockManager.getInstance().isUnlockByCfgId(BETTER_FORTRESS);
    return bandsOf('fb_worldboss_rank', isBetter ? 'reward2' : 'reward');
  },
  treasureHall: () => bandsOf('fb_ownboss_rank'),
  pveMine: () => bandsOf('fb_mine_rank', 'daily_items'),
  pveThunderSpace: () => bandsOf('thunderSpaceRank'),
  trade: () => bandsOf('trade_rank_reward', 'local_items'),
  pvpEliteRankLocal: () => bandsOf('pveEliteRank2'),
  pvpEliteRank: () => bandsOf('pveEliteRank'),
  pvpDuelRank: () => bandsOf('arena_level_awards'),
  guildwar_1: () => bandsOf('newgvgGuildReward', 'showreward'),
  guildwar_2: () => bandsOf('newgvgPersonalReward'),
  pvpColstar_800: starMap(1),
  pvpColstar_801: starMap(2),
  pvpColstar_802: starMap(4),
  pvpColstar_803: starMap(3),
};
