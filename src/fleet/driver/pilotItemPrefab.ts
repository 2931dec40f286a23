/*
 * Draws the place for a unit's driver in one of three states: locked, free to fill, or with the
 * driver's icon and name. It is open when the unit has enough stars and the feature is unlocked. A
 * tap checks both conditions again, then opens the detail of the mounted driver or, without one,
 * the list to choose from.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { ListedUnit } from '@/units/hub/varkonItem';
import { driverRef } from './DriverRef';
import { DRIVERS } from './driverRedHelper';
import { canCarryDriver } from './driverTables';
import type { pilotDetailPrefab } from './pilotDetailPrefab';
import type { pilotPrefab } from './pilotPrefab';

const FOLDER = 'mainScene/prefabs/pilotPrefab/';
const SLOT_REDS = [Red.PILOTDNEWREDPOINSINGLE, Red.PILOTDRESS, Red.PILOTUPGRADEANDSTUDY];

/** The place for a unit's driver; a tap leads to him, or to the list of drivers. */
@component('pilotItemPrefab')
export class pilotItemPrefab extends DizaView<ListedUnit> {
  protected show(unit: ListedUnit): void {
    const { _img_lock, _img_add, _txt_tips, _itemIconPrefab, _imgTry, _reminder } = this.$ui;
    const { idAlias: heroIdAlias, driverIdAlias } = unit;
    const isOpen = canCarryDriver(unit) && UnlockManager.getInstance().isUnlockByCfgId(DRIVERS);
    // A closed place shows no driver, even if the unit's record names one.
    const driver = isOpen && driverIdAlias ? driverRef(driverIdAlias, heroIdAlias) : null;
    _imgTry.active = Boolean(unit.c_isTry);
    _img_lock.active = !isOpen;
    _img_add.active = isOpen && !driver;
    _itemIconPrefab.active = _txt_tips.active = driver !== null;
    if (driver?.id) {
      _itemIconPrefab.$itemIconPrefab.setData({ id: driver.id });
      _txt_tips.$i18nLabel.init(Invoke.Bag.GetNameById(driver.id));
    }
    // With an empty list of reminders, closed places and units with `c_isTry` get no marks of
    // their own.
    _reminder.$Reminder.refreshReminder(isOpen && !unit.c_isTry ? SLOT_REDS : [], { heroIdAlias });
  }

  _onTouchEnd(): void {
    const unit = this.data;
    // `isUnlockOrTip` stands last, so a unit with `c_isTry` ends the tap before it is called.
    if (!unit || unit.c_isTry || !UnlockManager.getInstance().isUnlockOrTip(DRIVERS)) return;
    const { idAlias: heroIdAlias, driverIdAlias } = unit;
    if (!canCarryDriver(unit)) TooltipText.i18nShow('driver_0');
    else if (driverIdAlias)
      openScreen<pilotDetailPrefab>(`${FOLDER}pilotDetailPrefab`, 'Canvas', driverRef(driverIdAlias, heroIdAlias));
    else openScreen<pilotPrefab>(`${FOLDER}pilotPrefab`, 'Canvas', { heroIdAlias });
  }
}
