import { Invoke } from '@/core/services';
import type { Component } from '@/engine';
import { askToOpen } from '@/ui/askToOpen';
import { openScreen } from '@/ui/screens/openScreen';
import { getLocalRankList, type RankEntry, type RankListResult, type RankRewardBand } from './rankList';
import type { rankSinglePrefab } from './rankSinglePrefab';
import type { RankType } from './rankTypes';
import type { RankI18nMap } from './singleScore';

const SCREEN = 'mainScene/prefabs/rankSinglePrefab/rankSinglePrefab';

/** The player's entry in a ranking; those who aren't listed have what the ranking says of them. */
export function ownEntry({ rankList, ...own }: RankListResult): RankEntry | Omit<RankListResult, 'rankList'> {
  const { userId } = Invoke.userData.getUserInfo();
  return rankList.find((entry) => entry.userId === userId) ?? own;
}

/**
 * Opens the ranking of a mode, unless the screen that asked for it is closed before it comes:
 *
 *     showRanking(this, RankType.treasureHall, { scoreName: '7_activity12' });
 */
export function showRanking(
  screen: Component,
  type: RankType,
  texts: RankI18nMap,
  bands: readonly RankRewardBand[] = [],
): void {
  askToOpen((isWanted) =>
    getLocalRankList({ type }, (ranking) => {
      if (screen.isValid && isWanted())
        openScreen<rankSinglePrefab>(SCREEN, 'TopFullScreen', ranking.rankList, bands, ownEntry(ranking), texts);
    }),
  );
}
