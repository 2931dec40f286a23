/*
 * Supplies the shared ranking screen with its tabs, its reward bands and what its reward button
 * opens, for either the war or the adventure. The mode is given through setData and read by start,
 * tabs and the reward button, so it has to be set before the screen starts. In the war's ranking
 * of guilds, the result passes through a step that appends those without a score before it is
 * shown.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { RankListResult } from '@/rankings/rankList';
import type { RankTab } from '@/rankings/rankToggleContainer';
import { RankType } from '@/rankings/rankTypes';
import { openScreen } from '@/ui/screens/openScreen';
import { adventureBands, adventureRankings } from '../adventure/adventureRanks';
import { GuildRanks, type Ranking } from '../boss/GuildRanks';
import { guildWarHelper } from './guildWarHelper';
import type { guildWarStageRewardPrefab } from './guildWarStageRewardPrefab';
import { closeWithWar, WAR_FOLDER } from './warScreens';

/** The rankings of the season's war, or with "adventure" those of the guild's adventure. */
@component('guildWarRanksPrefab')
export class guildWarRanksPrefab extends GuildRanks {
  private isAdventure = false;

  /**
   * Any truthy value means the adventure; without a call it is the war.
   */
  setData(mode: unknown): void {
    this.isAdventure = Boolean(mode);
  }

  override start(): void {
    // Only the war's rankings are tied to the war by closeWithWar; those of the adventure stay
    // open.
    if (!this.isAdventure) closeWithWar(this);
    super.start();
  }

  protected tabs(): RankTab[] {
    const rankings = this.isAdventure ? adventureRankings() : warRankings();
    // The first tab has the id 'guild', those after it 'guild1' and so on.
    return rankings.map(([i18nString, ranking], i) => ({
      id: i ? `guild${i}` : 'guild',
      type: 'main',
      i18nString,
      // The callback also runs with false, which must not load a ranking.
      cbChecked: (checked) => checked && this.showRanking(ranking),
    }));
  }

  protected bands() {
    // The war's rankings go through the adventure's bands as well. Until a ranking is chosen there
    // are none.
    return this.ranking ? adventureBands(this.ranking) : [];
  }

  override _onBtn_rewardTouchEnd(): void {
    if (this.isAdventure) {
      super._onBtn_rewardTouchEnd();
      return;
    }
    // In the war the rewards depend on the tier that the guild's points give; without a tier
    // nothing opens.
    const points = Invoke.guildData.getData()?.guildGVGData?.point ?? 0;
    const tier = guildWarHelper.getGuildWarRankByPoint(points);
    if (tier) openScreen<guildWarStageRewardPrefab>(`${WAR_FOLDER}guildWarStageRewardPrefab`, 'Canvas', tier);
  }
}

function warRankings(): [name: string, ranking: Ranking][] {
  const { mapId } = Invoke.guildData.getGuildWarData()?.mapDataMap ?? {};
  const score = '7_guild172';
  return [
    ['7_guild173', { request: { type: RankType.guildWar }, kind: 'guildWar', score }],
    [
      '7_guild174',
      {
        request: { type: RankType.guildWarGuilds, mapId },
        kind: 'guildWar1',
        ofGuilds: true,
        score,
        complete: addGuilds,
      },
    ],
  ];
}

/** Guilds without a score aren't ranked, but take part all the same: they come last. */
function addGuilds(result: RankListResult, done: (whole: RankListResult) => void): void {
  const { rankList } = result;
  const all = Invoke.guildData.getGuildWarData()?.mapDataMap?.guildIdArr ?? [];
  // Compares the guilds on the map with those in the ranking, so no guild is listed twice.
  const guildIdArr = all.filter((id) => !rankList.some(({ guildId }) => guildId === id));
  if (guildIdArr.length === 0) {
    // With everyone ranked there is nothing to ask for, and the result goes on unchanged.
    done(result);
    return;
  }
  const gameId = Invoke.userData.getGameId();
  guildWarHelper.getGuildBaseDataList(
    { guildIdArr },
    ({ result: told }) => {
      // They go on counting from the last place: after 3 ranked guilds the first one added gets 0
      // + 3 + 1 = 4, the next 5, in the order of the answer.
      const others = (told?.guildBaseDataArr ?? []).map(({ guildId, name, flag }, i) => ({
        guildId,
        guildName: name,
        guildFlag: flag,
        gameId,
        rank: rankList.length + i + 1,
        integral: 0,
        integral2: 0,
      }));
      // Builds a new result and leaves the given one as it was.
      done({ ...result, rankList: [...rankList, ...others] });
    },
    () => done(result),
  );
}
