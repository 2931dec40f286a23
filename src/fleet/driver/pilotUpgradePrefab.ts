import { showPrice } from '@/bag/amountStrip';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { openScreen } from '@/ui/screens/openScreen';
import { ScreenView } from '@/ui/screens/Screen';
import { pilotHelper } from '../pilot/pilotHelper';
import { type DriverRef, recordOf } from './DriverRef';
import { driverRows } from './driverTables';
import type { pilotUpgradeMaxPrefab } from './pilotUpgradeMaxPrefab';

/** Raises a driver level by level; the highest one brings his last skill, and the studies. */
@component('pilotUpgradePrefab')
export class pilotUpgradePrefab extends ScreenView<DriverRef> {
  protected show(driver: DriverRef): void {
    const record = recordOf(driver);
    if (!record) return;
    const { id, level } = record;
    const { _icon, _txt_name, _txt_level, _txt_next, _arrow, _costs, _btnUp, _labMax, _txt_skill, _txt_skillText } =
      this.$ui;
    showItemPicture(_icon.$Sprite, id);
    _txt_name.$i18nLabel.init(Invoke.Bag.GetNameById(id));
    const cost = pilotHelper.levelCost({ id });
    _txt_level.$Label.string = `Lv.${level}`;
    _txt_next.$Label.string = `Lv.${level + 1}`;
    _txt_next.active = _arrow.active = _costs.active = _btnUp.active = cost !== null;
    _labMax.active = !cost;
    showPrice(_costs, cost ?? []);
    const skill = Invoke.Config.getRowInfo('skill_desc', 'id', driverRows(id)[0]?.skill4 || 0, true);
    this.$ui._skill.active = skill !== null;
    _txt_skill.$i18nLabel.init('driver_31', [pilotHelper.getPilotMaxLevel({ id })]);
    _txt_skillText.$i18nLabel.init(skill?.base_desc ?? '', skill?.value_desc.map(({ value }) => value) ?? []);
  }

  _onBtnUpTouchEnd(): void {
    const record = this.data && recordOf(this.data);
    if (!record || itemInfoPrefab.checkCountShow(pilotHelper.levelCost(record) ?? [])) return;
    pilotHelper.levelUp({ driverIdAlias: record.idAlias }, () => {
      this.updateUI();
      if (!pilotHelper.chkPilotMaxLevel(record)) return;
      Invoke.Event.emit(EventKeyEnum.PILOT_UPGRADE_MAX);
      openScreen<pilotUpgradeMaxPrefab>(
        'mainScene/prefabs/pilotPrefab/pilotUpgradeMaxPrefab',
        'Canvas',
        driverRows(record.id)[0],
      );
    });
  }
}
