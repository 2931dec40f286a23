/*
 * Shows one driver with his carrier, his learnt attributes and the buttons that fit his state. The
 * same screen serves two uses: opened for a unit it follows that unit to whatever driver it has,
 * opened from the list it stays with its driver and can be turned to the neighbours. Mounting and
 * dropping end in `PILOTBAGSELECT`, which this screen also listens to, so its own changes come
 * back through `follow` and redraw it.
 */
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import '@/bag/itemIconPrefab';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupView } from '@/ui/screens/Popup';
import { unitChanged } from '@/units/unitNews';
import { pilotHelper } from '../pilot/pilotHelper';
import { type DriverRef, driverRef, keyOf, recordOf } from './DriverRef';
import type { pilotPrefab } from './pilotPrefab';
import type { pilotStudyAndUpgrade } from './pilotStudyAndUpgrade';
import { attributeText, showDriver } from './showDriver';

const FOLDER = 'mainScene/prefabs/pilotPrefab/';
/**
 * All that can stand in the row; `buttonsFor` decides which are shown and in what order from the
 * left.
 */
const BUTTONS = ['_btnDrop', '_btnDress', '_btnGoto', '_btnUpgrade', '_btnChange'] as const;
type Button = (typeof BUTTONS)[number];
const ROW = { width: 500, gap: 12 };
/** So many of the attributes that a driver has learnt are told. */
const LEARNT = 3;

/** Whether it shows the driver of a unit, or one of the list. */
enum Shown {
  ofUnit,
  ofList,
}

/** A driver: what he can, and what can be done with him. */
@component('pilotDetailPrefab')
export class pilotDetailPrefab extends PopupView<DriverRef> {
  private showType = Shown.ofUnit;

  setData(driver: DriverRef, showType: number = Shown.ofUnit): void {
    // Set first, because `show` reads it to choose the arrows and buttons.
    this.showType = showType;
    super.setData(driver);
  }

  start(): void {
    for (const event of [EventKeyEnum.PILOTBAGSELECT, EventKeyEnum.PILOTBAGSMALLSELECT]) {
      Invoke.Event.on(event, this.follow, this);
    }
    super.start();
  }

  /** Something about drivers has changed: the unit may have another one now. */
  private follow(): void {
    const { heroIdAlias } = this.data ?? {};
    if (this.showType === Shown.ofList) this.updateUI();
    else if (heroIdAlias) {
      // The unit's record is asked, as `data` still names the driver from before; a unit left
      // without one closes the screen.
      const key = Invoke.heroData.getDataByIdAlias(heroIdAlias, true)?.driverIdAlias;
      if (key) this.setData(driverRef(key, heroIdAlias));
      else this.node.destroy();
    }
  }

  protected show(driver: DriverRef): void {
    if (!driver.id) return;
    const isListed = this.showType === Shown.ofList;
    // Here only a look from the list marks a driver as seen.
    if (isListed) Invoke.driverData.setAddLastMap(keyOf(driver.id));
    const { _arrows, _node_mainAttr, _btnChange, _btnUpgrade } = this.$ui;
    _arrows.active = _node_mainAttr.active = isListed;
    showDriver(this.$ui, driver.id);
    this.showCarrier(driver);
    this.showStudy(driver);
    this.showButtons(driver);
    const record = recordOf(driver);
    _btnChange.$Reminder.refreshReminder(Red.PILOTDNEWREDPOINSINGLE, { heroIdAlias: driver.heroIdAlias });
    _btnUpgrade.$Reminder.refreshReminder([Red.PILOTUPGRADE, Red.PILOTSTUDY], record);
  }

  private showCarrier(driver: DriverRef): void {
    const { _img_driver, _itemIconDriver } = this.$ui;
    const unit = Invoke.heroData.getDataByIdAlias(recordOf(driver)?.heroIdAlias ?? '', true);
    _img_driver.active = unit !== null;
    if (unit) _itemIconDriver.$itemIconPrefab.setData({ id: unit.id, idAlias: unit.idAlias });
  }

  private showStudy(driver: DriverRef): void {
    const { _node_studyAttr, _txt_studyAttr } = this.$ui;
    _node_studyAttr.active = pilotHelper.chkPilotMaxLevel({ id: driver.id! });
    const learnt = (recordOf(driver)?.learnAttr ?? []).slice(0, LEARNT);
    _txt_studyAttr.$i18nLabel.string = () => learnt.map(({ id, value }) => attributeText(id, value)).join('\n');
  }

  private showButtons(driver: DriverRef): void {
    const shown = this.buttonsFor(driver);
    // Two buttons are (500 - 12) / 2 = 244 wide and stand at -128 and 128, so the row stays
    // centred on 0. With no button the width is infinite, but the loop that uses it doesn't run.
    const width = (ROW.width - ROW.gap * (shown.length - 1)) / shown.length;
    for (const name of BUTTONS) this.$ui[name].active = shown.includes(name);
    for (const [i, name] of shown.entries()) {
      const button: Node = this.$ui[name];
      button.width = width;
      button.x = (width - ROW.width) / 2 + i * (width + ROW.gap);
    }
  }

  /**
   * In the list, a driver whom the player lacks leads only to his item info, and one who is
   * mounted must be dropped before he can be given to another unit.
   */
  private buttonsFor(driver: DriverRef): Button[] {
    const record = recordOf(driver);
    const upgrade: Button[] = record && pilotHelper.getPilotMaxLevel({ id: record.id }) > 0 ? ['_btnUpgrade'] : [];
    if (this.showType === Shown.ofUnit) return ['_btnDrop', ...upgrade, '_btnChange'];
    if (!record) return ['_btnGoto'];
    if (record.heroIdAlias) return ['_btnDrop', ...upgrade];
    // Without a unit there is nobody to give him to.
    return driver.heroIdAlias ? ['_btnDress', ...upgrade] : upgrade;
  }

  // ---- Buttons

  _onBtnChangeTouchEnd(): void {
    openScreen<pilotPrefab>(`${FOLDER}pilotPrefab`, 'Canvas', this.data);
  }

  _onBtnDropTouchEnd(): void {
    const { idAlias } = this.data!;
    pilotHelper.leaveHero({ driverIdAlias: idAlias! }, () => this.changed());
    if (this.showType === Shown.ofUnit) this.node.destroy();
  }

  _onBtnDressTouchEnd(): void {
    const { idAlias, heroIdAlias } = this.data!;
    pilotHelper.entryHero({ heroIdAlias: heroIdAlias!, driverIdAlias: idAlias! }, () => this.changed());
  }

  /**
   * There is no unit to tell of when the player only looks at drivers, but the event goes out in
   * both cases.
   */
  private changed(): void {
    const { heroIdAlias } = this.data!;
    if (heroIdAlias) unitChanged(heroIdAlias);
    Invoke.Event.emit(EventKeyEnum.PILOTBAGSELECT);
  }

  _onBtnGotoTouchEnd(): void {
    itemInfoPrefab.show({ id: this.data!.id!, idAlias: '' });
  }

  _onBtnUpgradeTouchEnd(): void {
    openScreen<pilotStudyAndUpgrade>(`${FOLDER}pilotStudyAndUpgrade`, 'TopFullScreen', this.data);
  }

  _onBtnLeftTouchEnd(): void {
    this.turn(-1);
  }

  _onBtnRightTouchEnd(): void {
    this.turn(1);
  }

  private turn(step: number): void {
    const all = pilotHelper.getAllPilotsDatas();
    const place = all.findIndex(({ id }) => id === this.data!.id);
    // With five drivers, a step of 1 from place 4 gives 0, and -1 from place 0 gives 4. A driver
    // not found has place -1: forward leads to 0, and back to 4, since `Math.max` lifts him to 0
    // first. An empty list gives NaN and thus no row.
    const index = (Math.max(place, step > 0 ? -1 : 0) + step + all.length) % all.length;
    const row = all[index];
    if (!row) return;
    pilotHelper.setPilotByIndex(index);
    Invoke.Event.emit(EventKeyEnum.PILOTBAGSELECT);
    // The type is handed on, or `setData` would fall back to `ofUnit` and hide the arrows.
    this.setData(driverRef(keyOf(row.id), this.data!.heroIdAlias), this.showType);
  }
}
