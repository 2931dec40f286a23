import { component } from '@/engine';
import { UnlockManager } from '@/player/UnlockManager';
import { bandsOf } from '@/rankings/rankBands';
import { rankSingleRewardItem } from '@/rankings/rankSingleReward';
import { Popup } from '@/ui/screens/Popup';

const FULL_RANKING = 2211;

/** What the places in the race's rankings bring. */
@component('pvpPointsRaceReward')
export class pvpPointsRaceReward extends Popup {
  start(): void {
    const { _toggle1, _toggle4 } = this.$ui;
    _toggle4.active = UnlockManager.getInstance().isUnlockByCfgId(FULL_RANKING);
    _toggle1.$Toggle.isChecked = true;
    this._onToggle1TouchEnd();
  }

  private showTable(table: string, items: string): void {
    const { $ScrollViewE: list } = this.$ui._scrollviewR;
    list.setScrollviewDatas(bandsOf(table, items));
    list.refreshScrollview();
  }

  _onToggle1TouchEnd(): void {
    this.showTable('pvp_sports_fulldarank', 'daily_items');
  }

  _onToggle2TouchEnd(): void {
    this.showTable('pvp_sports_rank', 'local_items');
  }

  _onToggle3TouchEnd(): void {
    this.showTable('pvp_sports_clrank', 'cluster_items');
  }

  _onToggle4TouchEnd(): void {
    this.showTable('pvp_sports_darank', 'daily_items');
  }
}

@component('pvpPointsRaceRewardItem')
export class pvpPointsRaceRewardItem extends rankSingleRewardItem {}
