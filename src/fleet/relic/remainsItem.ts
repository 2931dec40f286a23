/*
 * Draws one cell of the relic grid and turns a tap on it into the new selection. The cell keeps no
 * state of its own: selection and record are read from remainsHelper at each draw, and a tap only
 * stores the place there and emits an event for the screen to redraw.
 */
import '@/player/Reminder';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';
import '@/ui/widgets/starsMaxPrefab';
import { RelicType } from './relicTables';
import { type RelicListEntry, remainsHelper } from './remainsHelper';

/** A relic of the grid, with the unit that it is for. */
@component('remainsItem')
export class remainsItem extends DizaView<RelicListEntry, { line: number }> {
  protected show({ id, name, max_star, type, fetterid }: RelicListEntry): void {
    const { _img_roleSel, _relicIcon, _txt_roleName, _img_mask, _starsMaxPrefab, _itemIconPrefab, _reminder } =
      this.$ui;
    const [line, column] = remainsHelper.getPilotByLine_List();
    const record = remainsHelper.getPilotSerDataById(id);
    // Both numbers must match, as each line has a cell with the same column.
    _img_roleSel.active = line === this.other?.line && column === this.index;
    _relicIcon.$itemIconPrefab.setData({ id });
    _txt_roleName.$i18nLabel.init(name);
    _img_mask.active = !record;
    _starsMaxPrefab.active = record !== null;
    // A relic that is not owned has no record, so its hidden stars are set to 0.
    _starsMaxPrefab.$starsMaxPrefab.setData({ star: record?.star ?? 0, max: max_star, bRedStar: record?.bAwaken });
    _itemIconPrefab.active = type === RelicType.exclusive;
    if (_itemIconPrefab.active) _itemIconPrefab.$itemIconPrefab.setData({ id: fetterid, bHideStar: true });
    _reminder.$Reminder.refreshReminder(Red.PILOTBAG_UPLEVUPSTARUNLOCK, id);
  }

  _onTouchEnd(): void {
    if (!this.other) return;
    // The place is stored before the event, because listeners read it from there.
    remainsHelper.setPilotByLine_List(this.other.line, this.index);
    Invoke.Event.emit(EventKeyEnum.PILOTBAGSELECT);
  }
}
