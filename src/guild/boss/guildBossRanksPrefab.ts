import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { RankRewardBand } from '@/rankings/rankList';
import type { RankTab } from '@/rankings/rankToggleContainer';
import { RankType } from '@/rankings/rankTypes';
import { bossBands, weeklyBands } from './bossRewards';
import { GuildRanks } from './GuildRanks';

const SCORE = '4_FORTRESS16';

/** Who has done most against each of the guild's bosses, and which guilds are the best of the week. */
@component('guildBossRanksPrefab')
export class guildBossRanksPrefab extends GuildRanks {
  protected tabs(): RankTab[] {
    const reached = Invoke.guildData.getAllGuildBossDatas().filter(({ id }) => id <= Invoke.guildData.getGuildBossId());
    const bosses = reached.reverse().map(({ id, monsterID }): RankTab => {
      const cbChecked = (checked: boolean) => checked && this.showBoss(id);
      return { id: `${id}`, type: 'sub', i18nString: Invoke.Card.GetNameById(monsterID), cbChecked };
    });
    const cbChecked = (checked: boolean) => checked && this.showGuilds();
    return [
      { id: 'guild', type: 'main', string: '伤害榜', i18nString: '4_guild136', subList: bosses },
      { id: 'guild1', type: 'main', string: '公会榜', i18nString: '4_guild129', cbChecked },
    ];
  }

  private showBoss(bossId: number): void {
    this.showRanking({ request: { type: RankType.guildBoss, bossId }, kind: 'guild', score: SCORE });
  }

  private showGuilds(): void {
    this.showRanking({ request: { type: RankType.guildBossGuilds }, kind: 'guild1', ofGuilds: true, score: SCORE });
  }

  protected bands(): RankRewardBand[] {
    const { type, bossId = 0 } = this.ranking?.request ?? {};
    const boss = Invoke.guildData.getGuildBossData(bossId);
    if (type === RankType.guildBossGuilds) return weeklyBands();
    return boss ? bossBands(boss) : [];
  }
}
