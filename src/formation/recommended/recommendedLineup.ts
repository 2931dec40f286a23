import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import './recommendedHelper';
import { heightOf, type LineupRow } from './recommendedLineupItem';

/** The catalogue of units that play well together. */
@component('recommendedLineup')
export class recommendedLineup extends Popup {
  private rows: LineupRow[] = [];

  start(): void {
    Invoke.Event.on(EventKeyEnum.RECOMMENDED_UPDATE, this.updateUI, this);
    this.$ui._scrollview.$ScrollViewE.initScrollview([], 'recommendedLineupItem', (index) =>
      heightOf(this.rows[index]?.bShowDetails),
    );
    this.updateUI();
  }

  /** What the player has unfolded stays so. */
  protected updateUI(): void {
    const unfolded = new Set(this.rows.filter(({ bShowDetails }) => bShowDetails).map(({ id }) => id));
    const cb = () => this.refresh();
    this.rows = Invoke.Config.getRowInfos('strategyLineup').map(({ id }) => ({
      id,
      bShowDetails: unfolded.has(id),
      cb,
    }));
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(this.rows);
    this.refresh();
  }

  @isComponentValid()
  private refresh(): void {
    this.$ui._scrollview.$ScrollViewE.refresh();
  }
}
