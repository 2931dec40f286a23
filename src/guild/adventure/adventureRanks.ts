import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import type { RankRewardBand } from '@/rankings/rankList';
import { RankType } from '@/rankings/rankTypes';
import type { Ranking } from '../boss/GuildRanks';
import { RankReward, rankBands } from './adventureRewards';
import { stateOfGuild } from './adventureState';
import { guildAdventureData } from './guildAdventureData';

/** The rankings of the guild's adventure, by their names: who has done most, and who has hurt the endless boss most. */
export function adventureRankings(): [name: string, ranking: Ranking][] {
  const ranking = (type: number, score: string): Ranking => ({ request: { type }, kind: type, score });
  const contribution = ['7_adventure5', ranking(RankType.adventure, '7_adventure13')] as [string, Ranking];
  return isEndlessOpen()
    ? [contribution, ['7_adventure6', ranking(RankType.adventureBoss, '7_adventure14')]]
    : [contribution];
}

/** What the places of one of them bring. */
export function adventureBands({ request }: Ranking): RankRewardBand[] {
  const { stageInfo } = guildAdventureData.getMapData();
  const isEndless = request.type === RankType.adventureBoss;
  return stageInfo ? rankBands(stageInfo.id, isEndless ? RankReward.endless : RankReward.contribution) : [];
}

/** From the day after the boss has fallen. */
function isEndlessOpen(): boolean {
  const { killBossTime = 0 } = stateOfGuild();
  return killBossTime > 0 && Invoke.userData.getServerTime() >= TimeTool.getRefreshTimeByTimeAddDay(killBossTime, 1);
}
