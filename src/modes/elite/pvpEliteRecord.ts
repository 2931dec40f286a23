/*
 * Lists the player's past championship battles, asked from the server whenever the page is drawn,
 * with a replay for each row.
 */
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { component } from '@/engine';
import '@/ui/list/ScrollViewE';
import { Popup } from '@/ui/screens/Popup';
import { MatchRow } from '../live/MatchRow';
import type { MatchVideo } from '../live/matchVideo';
import { pvpEliteHelper } from './pvpEliteHelper';
import type { EliteRecord } from './records';

/** The player's own battles in the championship. */
@component('pvpEliteRecord')
export class pvpEliteRecord extends Popup {
  start(): void {
    this.updateUI();
  }

  protected updateUI(): void {
    const { $ScrollViewE } = this.$ui._scrollview;
    // An answer without a list counts as an empty one and shows the note that there are none.
    pvpEliteHelper.requestMatchList(({ matchDataArr = [] }) => {
      // The page may be closed before the answer arrives.
      if (!this.isValid) return;
      $ScrollViewE.setScrollviewDatas(matchDataArr);
      this.$ui._labNone.active = matchDataArr.length === 0;
    });
  }
}

@component('pvpEliteRecordItem')
export class pvpEliteRecordItem extends MatchRow<EliteRecord> {
  protected readonly scene = BATTLE_SCENE.PVP_ELITE;
  /**
   * Passed without its class; getPlayedStage names pvpEliteHelper itself and needs no this.
   */
  protected readonly stageOf = pvpEliteHelper.getPlayedStage;

  protected show(record: EliteRecord): void {
    this.showRecord(record);
  }

  protected videoOf({ battleUuid, gameId }: EliteRecord): MatchVideo {
    return { battleUuid, gameId };
  }
}
