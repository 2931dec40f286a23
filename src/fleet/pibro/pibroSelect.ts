/*
 * Lists the rows of the `pibro` table in a popup, narrowed by a colour toggle. A toggle stores its
 * colour and redraws, and `show` turns the rows that pass into list data, with the unit's alias
 * handed along as the data that the items share. The three events refresh the list as it stands,
 * without filtering again.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, TOGGLED } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import './pibroSelectItem';

/** The colours that the toggles choose; the first shows all. */
const COLORS = [0, 4, 5, 6, 7];

/** All companion robots, for a unit that is to get one. */
@component('pibroSelect')
export class pibroSelect extends PopupView<{ heroIdAlias: string }> {
  private color = 0;

  start(): void {
    const refresh = () => this.$ui._scrollview.$ScrollViewE.refresh();
    const { pibroInOrOut, pibroStarUp, change_pibro } = EventKeyEnum;
    for (const event of [pibroInOrOut, pibroStarUp, change_pibro]) Invoke.Event.on(event, refresh, this);
    for (const [i, color] of COLORS.entries()) this.$ui[`_toggle${i + 1}`].on(TOGGLED, () => this.filter(color));
    this.$ui._toggle1.$Toggle.isChecked = true;
    super.start();
  }

  private filter(color: number): void {
    this.color = color;
    this.updateUI();
    this.$ui._scrollview.$ScrollViewE.refreshScrollview();
  }

  protected show({ heroIdAlias }: { heroIdAlias: string }): void {
    // Colour 0 is falsy and lets every row pass; with 5 chosen, just the rows of colour 5 stay.
    const rows = Invoke.Config.getRowInfos('pibro').filter(({ color }) => !this.color || color === this.color);
    const robots = rows.map(({ pibro_id }) => ({ pibroId: pibro_id }));
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(robots, { heroIdAlias });
    this.$ui._labEmpty.active = robots.length === 0;
  }
}
