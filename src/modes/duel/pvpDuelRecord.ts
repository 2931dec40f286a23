import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/ui/list/ScrollViewE';
import { Popup } from '@/ui/screens/Popup';
import type { MatchVideo } from '../live/matchVideo';
import { DuelMatchRow } from './DuelMatchRow';
import { pvpDuelHelper } from './pvpDuelHelper';
import type { DuelPlayer, DuelRecord } from './records';

/** The player's own matches, the latest first. */
@component('pvpDuelRecord')
export class pvpDuelRecord extends Popup {
  start(): void {
    const { $ScrollViewE } = this.$ui._scrollview;
    $ScrollViewE.initScrollview([], 'pvpDuelRecordItem');
    pvpDuelHelper.requestMatchList(({ matchDataArr = [] }) => {
      if (this.isValid) $ScrollViewE.setScrollviewDatas(latestFirst(matchDataArr));
    });
  }
}

export const latestFirst = <T extends { round?: number; wave?: number }>(matches: readonly T[]): T[] => {
  const order = ({ round = 0, wave = 0 }: T): number => 1000 * round + wave;
  return matches.toSorted((a, b) => order(b) - order(a));
};

@component('pvpDuelRecordItem')
export class pvpDuelRecordItem extends DuelMatchRow<DuelRecord> {
  protected show(record: DuelRecord): void {
    const { userData } = Invoke;
    const own = { ...userData.getUserInfo(), gameId: Number(userData.getGameId()) } as DuelPlayer;
    this.showMatch(record, Boolean(record.bWin), own, record.enemyUser);
  }

  protected videoOf({ battleUuid, gameId }: DuelRecord): MatchVideo {
    return { battleUuid, gameId };
  }
}
