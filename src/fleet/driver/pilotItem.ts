/*
 * Draws one driver of the list, with his name, his carrier and marks for selected, new and not
 * owned, and opens his detail on a tap. The row comes from the tables, while what the player has
 * of him comes from `recordOf`, which gives null for a driver he lacks. The selected index is kept
 * in `pilotHelper`, which the detail also sets when it turns to a neighbour.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/BagManager';
import '@/bag/itemIconPrefab';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { pilotHelper } from '../pilot/pilotHelper';
import { driverRef, keyOf, recordOf } from './DriverRef';
import type { DriverRow } from './driverTables';
import type { pilotDetailPrefab } from './pilotDetailPrefab';

/** In place of an index: the driver heads another view, and can't be opened. */
export const HEADER = -1;

/** A driver of the list; it is told the unit that the list was opened for. */
@component('pilotItem')
export class pilotItem extends DizaView<DriverRow, string> {
  protected show({ id }: DriverRow): void {
    const { _img_roleSel, _img_new, _txt_roleName, _itemIconPrefab_pilot, _itemIconPrefab_hero, _txt_equiped } =
      this.$ui;
    const idAlias = keyOf(id);
    const record = recordOf({ idAlias });
    _img_roleSel.active = this.index === pilotHelper.getPilotByIndex();
    _img_new.active = record !== null && Invoke.driverData.getRecordNewArr().includes(idAlias);
    _txt_roleName.$i18nLabel.init(Invoke.Bag.GetNameById(id));
    _itemIconPrefab_pilot.$itemIconPrefab.setData({ id });
    const unit = Invoke.heroData.getDataByIdAlias(record?.heroIdAlias ?? '', true);
    _itemIconPrefab_hero.active = _txt_equiped.active = unit !== null;
    if (unit) _itemIconPrefab_hero.$itemIconPrefab.setData({ id: unit.id, idAlias: unit.idAlias });
    this.$ui._img_mask.active = this.$ui._txt_noGet.active = !record;
    // A header gets no reminder here, just as it takes no tap below.
    if (this.index !== HEADER)
      this.$ui._img_roleNor.$Reminder.refreshReminder([Red.PILOTUPGRADE, Red.PILOTSTUDY], { id });
  }

  _onTouchEnd(): void {
    if (this.index === HEADER || !this.data) return;
    // Stored before the event goes out, so whoever redraws on it finds the new selection.
    pilotHelper.setPilotByIndex(this.index);
    // The 1 is `ofList` in the detail, and the unit goes along so that the driver can be given to
    // it.
    openScreen<pilotDetailPrefab>(
      'mainScene/prefabs/pilotPrefab/pilotDetailPrefab',
      'Canvas',
      driverRef(keyOf(this.data.id), this.other ?? null),
      1,
    );
    Invoke.Event.emit(EventKeyEnum.PILOTBAGSELECT);
  }
}
