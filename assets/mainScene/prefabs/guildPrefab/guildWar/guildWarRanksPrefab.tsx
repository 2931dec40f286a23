import { GuildRanksScreen } from '@kit';
import { guildWarRanksPrefab } from '@/guild/adventure/guildWarRanksPrefab';
import guildBossRanksItemPrefab from '../guildBossRanksItemPrefab';

export default <GuildRanksScreen title="adventure_ranks" row={guildBossRanksItemPrefab} is={guildWarRanksPrefab} />;
