/*
 * Requests the player's matches when the popup starts and lists them, or shows a hint if there are
 * none; the row class leaves the drawing to `DuelMatchRow`.
 */
import { component } from '@/engine';
import '@/ui/list/ScrollViewE';
import { Popup } from '@/ui/screens/Popup';
import { latestFirst } from '../live/MatchRow';
import type { MatchVideo } from '../live/matchVideo';
import { DuelMatchRow } from './DuelMatchRow';
import { pvpDuelHelper } from './pvpDuelHelper';
import type { DuelRecord } from './records';

/** The player's own matches, the latest first. */
@component('pvpDuelRecord')
export class pvpDuelRecord extends Popup {
  start(): void {
    this.updateUI();
  }

  protected updateUI(): void {
    const { $ScrollViewE } = this.$ui._scrollview;
    pvpDuelHelper.requestMatchList(({ matchDataArr = [] }) => {
      // The popup may have been closed before the reply, and its nodes must not be touched then.
      if (!this.isValid) return;
      $ScrollViewE.setScrollviewDatas(latestFirst(matchDataArr));
      this.$ui._labNone.active = matchDataArr.length === 0;
    });
  }
}

@component('pvpDuelRecordItem')
export class pvpDuelRecordItem extends DuelMatchRow<DuelRecord> {
  protected show(record: DuelRecord): void {
    this.showRecord(record);
  }

  /**
   * A record carries its own game id, so none has to be taken from a player.
   */
  protected videoOf({ battleUuid, gameId }: DuelRecord): MatchVideo {
    return { battleUuid, gameId };
  }
}
