/*
 * Binds the guild war ranking component to the kit's ranks screen and borrows the boss ranking's
 * row for its entries.
 */
import { GuildRanksScreen } from '@kit';
import { guildWarRanksPrefab } from '@/guild/war/guildWarRanksPrefab';
import guildBossRanksItemPrefab from '../guildBossRanksItemPrefab';

export default <GuildRanksScreen title="gvg_ranks" row={guildBossRanksItemPrefab} is={guildWarRanksPrefab} />;
