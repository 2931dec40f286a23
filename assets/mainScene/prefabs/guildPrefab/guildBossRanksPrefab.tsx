/*
 * Fills the common guild ranking screen with a title, a row and a component; the layout comes from
 * GuildRanksScreen.
 */
import { GuildRanksScreen } from '@kit';
import { guildBossRanksPrefab } from '@/guild/boss/guildBossRanksPrefab';
import guildBossRanksItemPrefab from './guildBossRanksItemPrefab';

export default <GuildRanksScreen title="guildBoss_ranks" row={guildBossRanksItemPrefab} is={guildBossRanksPrefab} />;
