import { GuildRanksScreen } from '@kit';
import { guildWarRanksPrefab } from '@/guild/war/guildWarRanksPrefab';
import guildBossRanksItemPrefab from '../guildBossRanksItemPrefab';

export default <GuildRanksScreen title="adventure_ranks" row={guildBossRanksItemPrefab} is={guildWarRanksPrefab} />;
