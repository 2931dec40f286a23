/*
 * Supplies GuildRanks with the tabs and reward bands of two rankings. A checked tab calls
 * showRanking, which stores the ranking, and bands later reads that stored request to choose the
 * matching rewards.
 */
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import type { RankRewardBand } from '@/modes/rank/rankList';
import type { RankTab } from '@/modes/rank/rankToggleContainer';
import { GuildRanks } from '../boss/GuildRanks';
import { RankReward, rankBands } from './adventureRewards';
import { stateOfGuild } from './adventureState';
import { guildAdventureData } from './guildAdventureData';

const CONTRIBUTION = 700;
const ENDLESS = 701;

/** The rankings of the guild's adventure: who has done most, and who has hurt the endless boss most. */
@component('guildWarRanksPrefab')
export class guildWarRanksPrefab extends GuildRanks {
  protected tabs(): RankTab[] {
    const tab = (id: string, i18nString: string, type: number, score: string): RankTab => {
      const show = () => this.showRanking({ request: { type }, kind: type, score });
      // The callback also hears of a tab being unchecked; only the checked one may load its
      // ranking.
      return { id, type: 'main', i18nString, cbChecked: (checked) => checked && show() };
    };
    const contribution = tab('guild', '7_adventure5', CONTRIBUTION, '7_adventure13');
    return isEndlessOpen() ? [contribution, tab('guild1', '7_adventure6', ENDLESS, '7_adventure14')] : [contribution];
  }

  protected bands(): RankRewardBand[] {
    const { stageInfo } = guildAdventureData.getMapData();
    // Until a tab has been chosen there is no ranking, and the contribution rewards apply; without
    // stage info the list is empty.
    const isEndless = this.ranking?.request.type === ENDLESS;
    return stageInfo ? rankBands(stageInfo.id, isEndless ? RankReward.endless : RankReward.contribution) : [];
  }
}

/** From the day after the boss has fallen. */
function isEndlessOpen(): boolean {
  const { killBossTime = 0 } = stateOfGuild();
  // A time of 0 means that the boss still stands, so it must be ruled out before the date is
  // compared.
  return killBossTime > 0 && Invoke.userData.getServerTime() >= TimeTool.getRefreshTimeByTimeAddDay(killBossTime, 1);
}
