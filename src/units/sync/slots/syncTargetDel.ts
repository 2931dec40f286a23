/*
 * Compares a unit's level in its slot with its own level and, on confirmation, takes it out. The
 * popup is given just the slot's position and finds the unit through the store, both when it is
 * shown and when the button is tapped.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { PopupView } from '@/ui/screens/Popup';
import '@/units/data/heroData';
import { netSyncDataHelper } from '../netSyncDataHelper';
import { syncSetting } from '../syncTables';

/** Asks whether a unit shall leave its slot, and shows the level that it then has. */
@component('syncTargetDel')
export class syncTargetDel extends PopupView<{ pos: number }> {
  protected show({ pos }: { pos: number }): void {
    const { _itemIconPrefab1, _itemIconPrefab2, _labLevel1, _labLevel2, _labTip, _btnOk } = this.$ui;
    _btnOk.awaitsRest = true;
    // The setting is in seconds and the formatter takes milliseconds: 3600 is passed on as
    // 3600000.
    const coolDown = TimeTool.getStrHHmmss((syncSetting('slot_cooldown')[0] ?? 0) * 1000);
    _labTip.$i18nLabel.init('3_syncTargetDel2', [coolDown]);
    const key = Invoke.syncData.getSyncHeroInfoByPos(pos)?.idAlias;
    const unit = key && Invoke.heroData.getDataByIdAlias(key, true);
    // For an empty slot or an unknown unit, the icons and levels are left as they are.
    if (!unit) return;
    const { id, idAlias, level, syncLevel } = unit;
    _itemIconPrefab1.$itemIconPrefab.setData({ id, idAlias });
    _itemIconPrefab2.$itemIconPrefab.setData({ id, idAlias, hideHeroSyncLevel: true });
    // The first label has the shared level that the slot lends, the second the unit's own, such as
    // 100 and 40.
    _labLevel1.$Label.string = `Lv.${syncLevel}`;
    _labLevel2.$Label.string = `Lv.${level}`;
  }

  _onBtnOkTouchEnd(): void {
    const { pos } = this.data!;
    // Looked up again, as the slot may have changed since the popup was shown. If it is empty by
    // now, nothing is sent.
    const id = Invoke.syncData.getSyncHeroInfoByPos(pos)?.idAlias;
    if (!id) return;
    netSyncDataHelper.delSyncHero({ id, pos }, () => {
      Invoke.Event.emit(EventKeyEnum.syncTarget_updateUI);
      this.node.destroy();
    });
  }
}
