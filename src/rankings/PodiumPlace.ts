import { Diza } from '@/ui/screens/Diza';
import '@/player/headPrefab';
import { playerName } from '@/player/playerName';
import { showServer } from '@/player/showServer';
import type { RankEntry } from './rankList';

/**
 * The base of the places of honour above a ranking. With `null` a place waits for somebody; without an entry it isn't known
 * yet whether anybody stands there.
 */
export abstract class PodiumPlace<Info> extends Diza {
  protected rankInfo?: RankEntry | null;
  protected info?: Info;

  setData(rankInfo?: RankEntry | null, info?: Info): void {
    [this.rankInfo, this.info] = [rankInfo, info];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  updateUI(): void {
    const { _rankInfo, _rankNull, _headPrefab, _nickName, _serverName } = this.$ui;
    const { rankInfo } = this;
    _rankInfo.active = Boolean(rankInfo);
    _rankNull.active = rankInfo === null;
    if (!rankInfo) return;
    _nickName.$Label.string = playerName(rankInfo.nickname);
    showServer(_serverName, rankInfo.gameId);
    _headPrefab.$headPrefab.setData({ ...rankInfo, isClickShowInfo: !rankInfo.bRobot });
    this.showScore(rankInfo);
  }

  protected abstract showScore(entry: RankEntry): void;
}
